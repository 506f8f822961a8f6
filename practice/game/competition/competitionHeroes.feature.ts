/*
 * Lets a player view, like and challenge the best contestants of the high zone. Each request finds
 * its hero anew in the sorted list, so nobody outside it can be liked or challenged. What the
 * player has done is kept in one state for the running competition, and likes and challenges meet
 * there: likes given before a victory raise its points.
 */
import { COMPETITION_REQUESTS as ASKED } from '@/cache/competition/competitionRequests';
import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { CompetitionStatus } from '@/core/enum/CompetitionEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { CompetitionZone as Zone } from '@/network/protocol/ProtocolCompetition';
import { BONUS_OF_LIKE, LIKE_PRICES, MOST_LIKES } from '@/rules/competition';
import { armyInArena } from '../arena/arenaFights';
import { Competition } from '../competition/Competition';
import type { Contestant } from '../competition/Contestant';
import { feature } from '../feature';
import { portraitOf } from '../homes';

const HEROES = 16;
/** Points for a victory over a hero, without the bonus for his likes. */
const VICTORY = 100;
/**
 * What the player himself gets for giving a like, by its kind.
 */
const REWARDS = {
  free: { costType: Kind.COIN, value: 20_000 },
  gold: { costType: Kind.MILITARY, value: 2000 },
};

/** A player's likes and challenges in one competition. */
interface Visits {
  /**
   * Opening time of the competition, which serves as its identity.
   */
  readonly competition: number;
  readonly beaten: Set<Contestant>;
  readonly liked: { readonly free: Set<Contestant>; readonly gold: Set<Contestant> };
}

/** The sixteen best of a competition between servers, who can be liked and challenged. */
export default feature((player, service) => {
  const { on, send, pay, gain } = service;
  let state: Visits | undefined;

  const competition = () => Competition.of(service);
  const visits = (): Visits => {
    const { openTime } = competition();
    // True at the first call and whenever a new competition has opened; likes and victories then
    // start empty. Callers ask visits() anew instead of keeping its result, or they would write to
    // an old state.
    if (state?.competition !== openTime) {
      const liked = { free: new Set<Contestant>(), gold: new Set<Contestant>() };
      state = { competition: openTime, beaten: new Set(), liked };
    }
    return state;
  };
  /** Heroes, the best first. */
  const heroes = (): Contestant[] => {
    const { status } = competition().step;
    const all = competition().bracketOf(Zone.HIGH)?.contestants ?? [];
    // Sorts a copy, because sort would reorder the bracket's own contestants. A lower stage is
    // better: at stage 4 a contestant who is still in counts as 3 and comes before one who lost in
    // 4 or 5. Equal ones keep their order in the bracket.
    return [...all]
      .sort((one, other) => one.reached(status) - other.reached(status))
      .slice(0, HEROES);
  };
  const find = (accid: number, serverID: string) => heroes().find((one) => one.is(accid, serverID));
  const idOf = ({ player: { id: accid }, serverId: serverID }: Contestant) => ({ accid, serverID });
  const likesOf = (hero: Contestant) => {
    // Likes of this player alone, so 0, 1 or 2, as a hero can get one of each kind.
    const { free, gold } = visits().liked;
    return Number(free.has(hero)) + Number(gold.has(hero));
  };

  // Sends the player's own likes and victories first, then the list of heroes. It also answers a
  // refused like.
  const tellHeroes = () => {
    const { beaten, liked } = visits();
    const { status } = competition().step;
    send(Protocol.S_2_C_COMPETITION_CHALLENGEID, {
      freeThumbsUp: liked.free.size,
      goldThumbsUp: liked.gold.size,
      fighterInfo: [...beaten].map(idOf),
    });
    const players = heroes().map((hero) => {
      const { img_type: imgType, img_id: imgId } = portraitOf(hero.player);
      const round = Math.max(CompetitionStatus.Close, hero.reached(status));
      return { ...idOf(hero), name: hero.player.name, imgType, imgId, round };
    });
    send(Protocol.S_2_C_COMPETITION_CHALLENGEINFOS, { players });
  };

  const tellHero = (hero: Contestant) => {
    const { beaten, liked } = visits();
    const { defaultFormation, formations, generals, level } = hero.player;
    // Without a saved default formation the list of generals is empty.
    const places = [...(formations.get(defaultFormation)?.generals ?? [])];
    send(Protocol.S_2_C_COMPETITION_CHALLENGEINFO, {
      ...idOf(hero),
      level,
      power: hero.power,
      freeThumbsUp: Number(liked.free.has(hero)),
      goldThumbsUp: Number(liked.gold.has(hero)),
      thumbsUp: likesOf(hero),
      isWin: Number(beaten.has(hero)),
      totalThumbsUp: hero.wins + likesOf(hero),
      formationId: defaultFormation,
      generalLoc: places.map(([index, general_id]) => {
        // 0 if the general is not found or has no skin.
        const skin_id = generals.find(({ id }) => id === general_id)?.general_skin_id ?? 0;
        return { index, general_id, skin_id };
      }),
    });
  };

  for (const id of ASKED.heroes) on(id, tellHeroes);
  for (const id of ASKED.hero) {
    on(id, ({ accid, serverID }) => {
      const hero = find(accid, serverID);
      if (hero) tellHero(hero);
    });
  }

  on(Protocol.C_2_S_CROSS_SERVER_COMPETITION_LIKE_16FIGHT, ({ accid, serverID, useGold }) => {
    const hero = find(accid, serverID);
    const kind = useGold ? 'gold' : 'free';
    const liked = visits().liked[kind];
    // The limit and a repeated like are checked before paying, so a refusal takes no gold. Free
    // and golden likes have separate limits.
    if (!hero || liked.size >= MOST_LIKES || liked.has(hero)) return tellHeroes();
    // The price is read before the hero is added: the first golden like uses entry 0, the second
    // entry 1. The answer sends the size after adding.
    if (useGold && !pay({ costType: Kind.GOLD, value: LIKE_PRICES[liked.size] }))
      return tellHeroes();
    liked.add(hero);
    const { costType, value } = REWARDS[kind];
    gain({ costType, value });
    const reward = { costType, value, id: 0 };
    send(Protocol.S_2_C_COMPETITION_LIKE, { ...idOf(hero), useGold, times: liked.size, ...reward });
  });

  for (const id of ASKED.challenge) {
    on(id, ({ accid, serverID }) => {
      const hero = find(accid, serverID);
      // A beaten hero gives no second reward, and the request gets no answer. After a defeat he
      // can be challenged again.
      if (!hero || visits().beaten.has(hero)) return;
      const own = armyInArena({ player, generalId: 0, arenaShare: 0 });
      const terms = { kind: ReportFieldTypeEnum.PVP_ATHLETICS };
      const { result, reportId } = service.battlefield.fight(own, hero.army, terms);
      const isWon = result === BattleResultEnum.WIN;
      if (isWon) {
        visits().beaten.add(hero);
        // If BONUS_OF_LIKE were 5, two likes would give a factor of 1.1 and so 110 points.
        const bonus = 1 + (BONUS_OF_LIKE * likesOf(hero)) / 100;
        // Changes the player's points in place, and only point, not integral.
        competition().pointsOf(player).point += Math.round(VICTORY * bonus);
        send(Protocol.S_2_C_COMPETITION_POINTS_INFO, { ...competition().pointsOf(player) });
      }
      const fight = { isWin: Number(isWon), battleReportId: reportId };
      send(Protocol.S_2_C_COMPETITION_CHALLENGE, { ...idOf(hero), ...fight });
    });
  }
});
