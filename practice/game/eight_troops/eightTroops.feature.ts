/*
 * Lets a lord fight through nine numbered fronts at several difficulties, each with its own
 * chapter of enemies. Beaten enemies are kept on the player, and from them follow the passed
 * fronts, the active bonuses, the due rewards and the score. Taken rewards and the best score are
 * kept apart from them, so a reset can empty a round without losing either. Battles use the shared
 * battlefield, and the ranking sets the player beside simulated lords.
 */
import { BattleFailedEnum, BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { ordersForAttack, spoilsOf } from '@/rules/campaignFights';
import { type FrontReward, LEVELS_OF_FRONTS, REWARDS_OF_FRONTS } from '@/rules/eightTroops';
import { CampaignJson } from '@/static_data/CampaignJson';
import type { Army } from '../../battle/Army';
import { armyOf } from '../../battle/armies';
import { tellOffer } from '../activity/festivals';
import { comeHome, showBattle } from '../afterBattle';
import { withFestival } from '../campaign/campaignVictories';
import { findEnemy, mapOf } from '../campaign/chapters';
import { feature } from '../feature';
import type { Player } from '../Player';
import { table } from '../table';
import { now } from '../time';

const campaigns = table(CampaignJson);
const MONTH = 30 * 86_400;
const OUTER = 4;
const EYE = 9;
const FRONTS = Array.from({ length: EYE }, (_, index) => index + 1);
/** Number of players on a page of the ranking. */
const PAGE = 20;
/** Passed fronts and taken rewards of a veteran account, by difficulty. */
const VETERAN = { fronts: [9, 9, 6, 3], rewards: [9, 4, 2, 0] };

/**
 * Rewards of a front: silver for each level of the lord, and goods that grow with the difficulty.
 */
function rewardsOf(front: number, level: number): FrontReward[] {
  const isEye = front === EYE;
  // Front 2 at level 3 gives 100 * (2 + 6) = 800 silver, 4 + 2 = 6 pieces of material 50 and 3
  // skill cards, but no gold, which only the centre gives.
  return [
    [Kind.COIN, 1, 100 * (front + 2 * level)],
    [Kind.MATERIAL, [20, 32, 50, 52][level - 1], (isEye ? 20 : 4) + front],
    ...(front % 2 === 0 ? [[Kind.SKILL_CARD, 17, level] as const] : []),
    ...(isEye ? [[Kind.GOLD, 0, 50 * level] as const] : []),
  ];
}

const OFFER = Object.fromEntries(
  FRONTS.map((front) => [
    front,
    Object.fromEntries(REWARDS_OF_FRONTS.map((key, at) => [key, rewardsOf(front, at + 1)])),
  ]),
);

/**
 * An unknown chapter or enemy, or one without a number, counts as front 0.
 */
const frontOf = (chapter: number, npcId: number): number =>
  mapOf(chapter)?.getObjectById(npcId)?.fronts ?? 0;

/** Score for the ranking, in which the difficulty counts more than the number of fronts. */
const scoreOf = (level: number, fronts: number): number => (fronts > 0 ? 10 * level + fronts : 0);

/** Score of a simulated lord, who plays the highest difficulty that is open to him. */
const scoreOfLord = ({ level, towerFloor }: Player): number => {
  // Counts the difficulties whose required level the lord has reached; with none open the score is
  // 0, which keeps him out of the ranking.
  const open = LEVELS_OF_FRONTS.filter((needed) => level >= needed).length;
  // With three difficulties open and tower floor 20, the fronts are 1 + 20 % 9 = 3 and the score
  // is 33.
  return open && scoreOf(open, 1 + (towerFloor % EYE));
};

/**
 * Eight troops: two rings of fronts round a centre. Each completed round strengthens the lord's
 * armies.
 */
export default feature((player, { on, send, gain, pay, atLogin, lords, battlefield }) => {
  // One set for each difficulty, at index level - 1. A reset does not touch them.
  const taken = LEVELS_OF_FRONTS.map(() => new Set<number>());
  const attacks = new Map<string, number>();
  const chapterOf = (level: number) => campaigns.getShibingByLevel(level);
  const passedIn = (level: number): number[] => {
    const chapter = chapterOf(level)?.ident ?? 0;
    return [...(player.beaten.get(chapter) ?? [])].map((id) => frontOf(chapter, id));
  };
  // A difficulty outside the table needs level Infinity and so is refused. The request handlers
  // rely on this before they use level - 1 as an index.
  const isOpen = (level: number) => player.level >= (LEVELS_OF_FRONTS[level - 1] ?? Infinity);

  for (const [index, count] of VETERAN.fronts.entries()) {
    const chapter = chapterOf(index + 1)?.ident ?? 0;
    const enemies = Object.values(mapOf(chapter)?.data.Object ?? {});
    const beaten = enemies.filter(({ fronts = 0 }) => player.isVeteran && fronts <= count);
    // A beginner gets an empty set here, since the filter above lets nothing through for him.
    player.beaten.set(chapter, new Set(beaten.map(({ ident }) => ident)));
    // The veteran's second difficulty has all nine fronts passed but only four rewards taken, so
    // those of fronts 5 to 9 are still due.
    for (const front of FRONTS.slice(0, player.isVeteran ? VETERAN.rewards[index] : 0)) {
      taken[index].add(front);
    }
  }

  /** Whether the invitation has been sent, which happens once, with the first open front. */
  let isCalled = false;
  const call = () => {
    if (isCalled || !isOpen(1)) return;
    isCalled = true;
    const activityType = ACTIVITY_TYPE.EIGHT_TROOPS;
    const span = { startTime: now() - MONTH, endTime: now() + MONTH };
    tellOffer(send, activityType, span, OFFER);
    send(Protocol.S_2_C_ACTIVITY_DAY, { ...span, activityType, activityName: '八阵图', value: 0 });
  };
  atLogin(() => {
    isCalled = false;
    call();
  });
  // Any deed may follow a rise in level that opens the first difficulty, so each one asks; the
  // flag inside keeps the invitation from being repeated.
  player.deeds.onAdd(call);

  const stateOf = (level: number) => {
    const fronts = passedIn(level);
    const buffs = chapterOf(level)?.Buffs?.[0].Buff ?? [];
    return {
      level,
      outFront: fronts.filter((front) => front <= OUTER).length,
      inFront: fronts.filter((front) => front > OUTER && front < EYE).length,
      fronts,
      buffs: buffs.flatMap(({ effectCondition = 0 }, at) =>
        effectCondition <= fronts.length ? at + 1 : [],
      ),
      rewards: [...taken[level - 1]],
    };
  };
  on(Protocol.C_2_S_EIGHT_TROOS_ENTRY, ({ level }) => {
    if (isOpen(level)) send(Protocol.S_2_C_EIGHT_TROOS_ENTRY, stateOf(level));
  });

  /** The player's best round, which counts for the ranking also after a reset. */
  let best = 0;
  const noteBest = () => {
    const scores = LEVELS_OF_FRONTS.map((_, at) => scoreOf(at + 1, passedIn(at + 1).length));
    best = Math.max(best, ...scores);
  };
  // A repeated round does not pay its rewards again.
  on(Protocol.C_2_S_EIGHT_TROOS_RESET, ({ level }) => {
    if (!isOpen(level)) return;
    // Has to happen before the set is cleared, or the score of this round would be lost.
    noteBest();
    player.beaten.get(chapterOf(level)?.ident ?? 0)?.clear();
    send(Protocol.S_2_C_EIGHT_TROOS_RESET, stateOf(level));
  });

  /** Army with the bonuses of all passed fronts. */
  const strengthened = (army: Army, level: number): Army => {
    // The bonuses go into a copy, so the map of the army that was passed in stays unchanged.
    // Bonuses of the same type add up, also with what the army already has.
    const effects = new Map(army.effects);
    const passed = passedIn(level).length;
    for (const { effectCondition = 0, effectType, effectValue = 0 } of chapterOf(level)?.Buffs?.[0]
      .Buff ?? []) {
      if (effectType && effectCondition <= passed) {
        effects.set(effectType, (effects.get(effectType) ?? 0) + effectValue);
      }
    }
    return { ...army, effects };
  };
  const refuse = (failed_res: BattleFailedEnum) =>
    send(Protocol.S_2_C_BATTLE_FAILED, { failed_res });
  on(Protocol.C_2_S_EIGHT_TROOS_BATTLE, ({ level, instanceId, npcId, bShow }) => {
    // The client names both the difficulty and the chapter; they must belong together, or an enemy
    // of another chapter could be fought under this difficulty's bonuses.
    const isHere = isOpen(level) && chapterOf(level)?.ident === instanceId;
    const enemy = isHere ? findEnemy(instanceId, npcId) : undefined;
    const beaten = player.beaten.get(instanceId) ?? new Set();
    const premise = enemy?.npc.premiseObjectId;
    // Refuses an unknown enemy, one already beaten in this round, and one whose required
    // predecessor still stands.
    if (!enemy || beaten.has(npcId) || (premise && !beaten.has(premise))) {
      return refuse(BattleFailedEnum.NUMS_OVER);
    }
    const army = armyOf(player);
    if (army.units.length === 0) return refuse(BattleFailedEnum.NOT_ENOUGH_SOLDIER);
    // Paying comes after the other checks, so a refused attack costs no orders.
    if (!pay({ costType: Kind.ORDERS, value: ordersForAttack(CampaignTypeEnum.SHI_BING) })) {
      return refuse(BattleFailedEnum.NUMS_OVER);
    }
    // Used twice, for the battle report and for the actual gain; a battle that is not won yields
    // an empty list.
    const wonBy = (result: BattleResultEnum) =>
      result === BattleResultEnum.WIN ? withFestival(player, spoilsOf(enemy.npc)) : [];
    const { result, attacker, reportId } = battlefield.fight(
      strengthened(army, level),
      enemy.army,
      { kind: ReportFieldTypeEnum.PVE_ASTROLOGY, rewards: wonBy },
    );
    comeHome(player, send, attacker, enemy.army.level);
    gain(...wonBy(result));
    const isWin = result === BattleResultEnum.WIN;
    // Stored again because the set may be a new one, made above when the chapter had no entry.
    if (isWin) player.beaten.set(instanceId, beaten.add(npcId));
    const front = frontOf(instanceId, npcId);
    const key = `${level} ${front}`;
    // Counts lost attacks too, and goes on counting after a reset.
    const times = (attacks.get(key) ?? 0) + 1;
    attacks.set(key, times);
    if (bShow) showBattle(send, reportId);
    send(Protocol.S_2_C_EIGHT_TROOS_BATTLE, { level, front, times, isWin: isWin ? 1 : 0 });
  });

  const isDue = (level: number, front: number) =>
    passedIn(level).includes(front) && !taken[level - 1].has(front);
  const give = (level: number, front: number) => {
    taken[level - 1].add(front);
    gain(
      ...rewardsOf(front, level).map(([costType, id, num]) => {
        // The middle entry has two meanings. For amounts it is 0 or 1 and becomes multiplyLv;
        // otherwise it is the id of the thing. Skill card 17 at level 2 becomes value 17 with num
        // 2, while 500 silver becomes value 500 with multiplyLv 1.
        const isAmount = id <= 1;
        return isAmount ? { costType, value: num, multiplyLv: id } : { costType, value: id, num };
      }),
    );
  };
  on(Protocol.C_2_S_EIGHT_TROOS_REWARD, ({ level, front }) => {
    if (!isOpen(level) || !isDue(level, front)) return;
    give(level, front);
    send(Protocol.S_2_C_EIGHT_TROOS_REWARD, { level, front });
  });
  on(Protocol.C_2_S_EIGHT_TROOS_REWARD_ONEKEY, ({ level }) => {
    if (!isOpen(level)) return;
    // The list is complete before the first reward is given, since giving one makes it no longer
    // due. With nothing due, the answer holds an empty list.
    const fronts = FRONTS.filter((front) => isDue(level, front));
    for (const front of fronts) give(level, front);
    send(Protocol.S_2_C_EIGHT_TROOS_REWARD_ONEKEY, { level, fronts });
  });

  on(Protocol.C_2_S_EIGHT_TROOS_LOAD_RANK, () => {
    // Brings in the current round, which may be better than those noted at earlier resets.
    noteBest();
    // The field times carries the score. The player comes first and the sort is stable, so he
    // stands ahead of lords with an equal score.
    const ranked = [
      { lord: player, times: best },
      ...lords().map((lord) => ({ lord, times: scoreOfLord(lord) })),
    ];
    const players = ranked
      .filter(({ times }) => times > 0)
      .sort((one, other) => other.times - one.times)
      .map(({ lord, times }, index) => ({
        accid: lord.id,
        rank: index + 1,
        country_id: lord.info.country_id,
        char_lvl: lord.level,
        times,
        name: lord.name,
        serverId: '1',
        serverName: '桃园结义',
      }));
    send(Protocol.S_2_C_EIGHT_TROOS_RANK_BEGIN, {});
    // With 45 ranked players the pages hold 20, 20 and 5; with none, only the begin and end
    // messages are sent.
    for (let start = 0; start < players.length; start += PAGE) {
      send(Protocol.S_2_C_EIGHT_TROOS_SUB_RANK, { players: players.slice(start, start + PAGE) });
    }
    send(Protocol.S_2_C_EIGHT_TROOS_RANK_END, {});
  });
});
