using pellatrove.domain;
using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial.drowers;

/// <summary>Decides which parts of the screen a lesson dims. It does so again whenever the window has another size.</summary>
public abstract class DrowerBase
{
    protected readonly Repository _repository = Repository.getInstance();
    protected TutorialViewBlocker _viewBlocker;
    protected Quad _quad;

    public virtual TutorialViewBlocker viewBlocker { set => _viewBlocker = value; }

    public abstract void render();

    /// <summary>Lets touches through.</summary>
    public virtual void addTaget(double x, double y, double siseX, double siseY) =>
        _viewBlocker.addTargetedRect(new Rectangle((float)x, (float)y, (float)siseX, (float)siseY));

    /// <summary>Dims.</summary>
    public virtual void addImage(double x, double y, double siseX, double siseY)
    {
        if (siseX <= 0 || siseY <= 0) return;

        (_quad.x, _quad.y, _quad.width, _quad.height) = ((float)x, (float)y, (float)siseX, (float)siseY);
        _viewBlocker.addQuad(_quad);
    }

    public virtual Quad quadFatory(int w, int h) => new(w, h, 0) { alpha = 0.5f };
}
