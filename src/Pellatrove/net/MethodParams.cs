namespace pellatrove.net;

/// <summary>What calls send, each the few that it needs; the others are none.</summary>
public class MethodParams
{
    public int? attempt, avgComb, bYear, count, combineBonusCount, failCombMissed, failGoalMissed, fromLv, gender, group,
        indexByBoosters, level, location, locationId, loseStreak, lv, mailId, newsId, offerId, price, profileType, score, scoreBronze,
        scores, simpleCombCount, star, starValue, step, taskId, testAB, totalMove, toLv, wastedMove;

    public double? complete, goal, time;

    public bool? completed, firstOpen, fuuu, sound, music, enable, sale, win, show;

    public string? booster, command, commands, currency, fb_request, friend, friendDb, friends, from_env, from_game,
        from_level_from, from_level_to, from_test_ab, gift, item, key, lang, lottery, name, network, ownerId, orderId, place, quest,
        socialId, friendSocialId, dbShard, sig, table, to_env, to_game, to_test_ab, type, uid, userId, env, like, file;

    public List<object?>? boosters, bought, users, params_list;

    public object? behavior;
}
