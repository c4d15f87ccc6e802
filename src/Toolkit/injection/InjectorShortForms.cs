namespace injection;

/// <summary>The injector's operations with types as type arguments.</summary>
public static class InjectorShortForms
{
    extension(IInjector injector)
    {
        public void MapOne<T>(string name = "") => injector.MapOne(typeof(T), null, name);

        public void MapOne<TAsked, TServed>(string name = "") where TServed : TAsked =>
            injector.MapOne(typeof(TAsked), typeof(TServed), name);

        public void MapNew<T>(string name = "") => injector.MapNew(typeof(T), null, name);

        public void MapNew<TAsked, TServed>(string name = "") where TServed : TAsked =>
            injector.MapNew(typeof(TAsked), typeof(TServed), name);

        public void MapValue<T>(T value, string name = "", bool seal = false) where T : notnull =>
            injector.MapValue(typeof(T), value, name, seal);

        public T Get<T>(string name = "") => (T)injector.Get(typeof(T), name);

        public T instantiateUnmapped<T>(params object[] given) => (T)injector.instantiateUnmapped(typeof(T), given);
    }
}
