/*
 * Carries out attacks on campaign enemies, from the request to the spoils. Single and repeated
 * requests all go through `attack`, which checks the conditions, takes the price, fights and
 * applies the result to the player. It returns either the fight or an `EndCauseEnum` value that
 * tells why there was none. Single attacks turn that value into a failure message, while repeated
 * ones stop there and report the fights made so far.
 */
import { BattleFailedEnum, BattleResultEnum, EndCauseEnum } from '@/core/enum/BattleEnum';
import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { BattleDropedInfo } from '@/network/protocol/ProtocolBattle';
import { addUp, ordersForAttack, priceOfForce } from '@/rules/campaignFights';
import { CampaignJson } from '@/static_data/CampaignJson';
import type { RewardRow } from '@/static_data/RewardRow';
import type { BattleOutcome } from '../../battle/Battlefield';
import { runOf } from '../activity/festivals';
import { comeHome, showBattle } from '../afterBattle';
import { feature } from '../feature';
import { table } from '../table';
import { bookVictory, gradeOf, sumOf, tellDrops, withFestival } from './campaignVictories';
import { type Enemy, findEnemy } from './chapters';
import { dropsOf } from './drops';
import { fightsLeft, noteFight, notePaid, timesPaid } from './enemyFights';
import { enlist, musterAgainst } from './firstFight';

const campaigns = table(CampaignJson);
/** Largest number of fights in the answer to repeated attacks. */
const MOST_FIGHTS = 10;

const { NORMAL, HARD } = CampaignTypeEnum;
const { MAX_COUNT_FINISH, SOLDIER_CONSUMED, MILITARY_CONSUMED } = EndCauseEnum;
/** Result sent for each reason of a refusal. */
const REFUSALS: Readonly<Record<EndCauseEnum, BattleFailedEnum>> = {
  [EndCauseEnum.MAX_COUNT_FINISH]: BattleFailedEnum.NUMS_OVER,
  [EndCauseEnum.CUR_COUNT_FINISH]: BattleFailedEnum.NUMS_OVER,
  [EndCauseEnum.SOLDIER_CONSUMED]: BattleFailedEnum.NOT_ENOUGH_SOLDIER,
  [EndCauseEnum.MILITARY_CONSUMED]: BattleFailedEnum.NUMS_OVER,
};

/**
 * Outcome of the battle with what the answers to the client need besides: the spoils in message
 * format and the grade.
 */
interface Fight extends BattleOutcome {
  readonly drops: BattleDropedInfo;
  readonly grade: number;
}

/** Attacks on campaign enemies. */
export default feature((player, { on, send, pay, gain, battlefield }) => {
  const { beaten, info } = player;

  /**
   * Fights an enemy and applies the result, or returns the reason for a refusal. `mayPay` allows
   * fights beyond the daily limit.
   */
  const attack = (chapter: number, npcId: number, mayPay = false): Fight | EndCauseEnum => {
    const enemy = findEnemy(chapter, npcId);
    const premise = enemy?.npc.premiseObjectId;
    // An enemy with a premise can be attacked once that other enemy of the same chapter is beaten.
    const isReached = !premise || beaten.get(chapter)?.has(premise);
    // These enemies can be attacked only by teams.
    if (!enemy || enemy.npc.Legion) return MAX_COUNT_FINISH;
    if (!isReached || !info.counterpart_loc.includes(chapter)) return MAX_COUNT_FINISH;
    const { army, hero } = musterAgainst(player, chapter, npcId);
    const type = campaigns.getById(chapter)?.type ?? NORMAL;
    const isOver = fightsLeft(player, chapter, enemy) === 0;
    // Gold extends the daily limit in normal chapters alone; elsewhere an attack beyond it is
    // refused even with `mayPay`.
    if (isOver && !(mayPay && type === NORMAL)) return MAX_COUNT_FINISH;
    if (army.units.length === 0) return SOLDIER_CONSUMED;
    // The price depends on how many extra fights were paid before, so it has to be read before
    // `notePaid` raises that number.
    const gold = isOver ? priceOfForce(timesPaid(player, chapter, enemy)) : 0;
    const orders = { costType: Kind.ORDERS, value: ordersForAttack(type) };
    // Last of the checks, because it takes the goods: an attack refused further up costs nothing.
    if (!pay(orders, { costType: Kind.GOLD, value: gold })) return MILITARY_CONSUMED;
    // Counted before the battle, so a defeat uses up a fight as well.
    if (isOver) notePaid(player, chapter, enemy);
    else noteFight(player, chapter, enemy);

    // The prize for a first victory must be settled here, since `bookVictory` adds the enemy to
    // `beaten` further down.
    const prize = beaten.get(chapter)?.has(npcId) ? [] : (enemy.npc.First ?? []);
    // Drawn once and kept, as drops depend on chance: the battle report, the player's goods and
    // the message all have to show the same spoils.
    const spoils = addUp(withFestival(player, [...prize, ...leftBy(enemy, chapter, type)]));
    const wonBy = (result: BattleResultEnum) => (result === BattleResultEnum.WIN ? spoils : []);
    const outcome = battlefield.fight(army, enemy.army, { rewards: wonBy });
    const isWon = outcome.result === BattleResultEnum.WIN;
    if (hero && isWon) enlist(player, send, hero);
    comeHome(player, send, outcome.attacker, enemy.army.level);
    // After a defeat `wonBy` gives an empty list, so nothing is gained.
    gain(...wonBy(outcome.result));
    const grade = gradeOf(army, outcome.attacker);
    if (isWon) bookVictory(player, send, { chapter, npcId, grade });
    return { ...outcome, drops: tellDrops(wonBy(outcome.result)), grade };
  };

  const attackOnce = (chapter: number, npcId: number, isShown: boolean, mayPay = false) => {
    const fight = attack(chapter, npcId, mayPay);
    // A refusal is a numeric enum value and a fight is an object, so the type alone tells them
    // apart.
    if (typeof fight === 'number') {
      send(Protocol.S_2_C_BATTLE_FAILED, { failed_res: REFUSALS[fight] });
      return;
    }
    if (isShown) showBattle(send, fight.reportId);
    send(Protocol.S_2_C_BATTLE_DROPED_INFO, {
      win_type: fight.result,
      is_auto: isShown ? 0 : 1,
      ...fight.drops,
    });
  };
  // Passes `mayPay`, so an attack beyond the daily limit costs gold without a further question;
  // the request for hard chapters below never does.
  on(Protocol.C_2_S_REQUEST_BATTLE_PVE, ({ instance_id, npc_id, is_show }) =>
    attackOnce(instance_id, npc_id, is_show === 1, true),
  );
  on(Protocol.C_2_S_REQUEST_BATTLE_HARD_PVE, ({ instance_id, npc_id, is_auto }) =>
    attackOnce(instance_id, npc_id, is_auto === 0),
  );

  /** Repeats an attack until it is refused. */
  const attackOften = (chapter: number, npcId: number, count: number) => {
    const fights: Fight[] = [];
    // The count is capped at ten, and zero or a negative number gives no fights. With `count` 10
    // and five fights left, five are fought and the sixth call ends the loop with
    // `MAX_COUNT_FINISH`.
    while (fights.length < Math.min(count, MOST_FIGHTS)) {
      const fight = attack(chapter, npcId);
      if (typeof fight === 'number') return { fights, end_cause: fight };
      fights.push(fight);
    }
    // Reached when the wanted or largest number of fights is done, so this cause means a normal
    // end.
    return { fights, end_cause: EndCauseEnum.CUR_COUNT_FINISH };
  };
  on(Protocol.C_2_S_REPEATED_BATTLE_PVE, ({ instance_id, npc_id, fight_num }) => {
    const { fights, end_cause } = attackOften(instance_id, npc_id, fight_num);
    send(Protocol.S_2_C_REPEATED_PVE_BATTLE_RES, {
      end_cause,
      battle_count: fights.length,
      battle_reports: fights.map(({ reportId, attacker, result }) => {
        const lost_soldiers = sumOf(attacker);
        return { report_id: reportId, instance_id, npc_id, lost_soldiers, state: result };
      }),
      drop_item_count: fights.length,
      drop_items: fights.map(({ drops }) => drops),
    });
  });
  on(Protocol.C_2_S_INSTANCE_SWEEP, ({ instance_id, npc_id, fight_num }) => {
    // Sweeping is for enemies already beaten; for others the count becomes 0 and the answer holds
    // no fights.
    const isBeaten = beaten.get(instance_id)?.has(npc_id);
    const { fights, end_cause } = attackOften(instance_id, npc_id, isBeaten ? fight_num : 0);
    send(Protocol.S_2_C_INSTANCE_SWEEP_RES, {
      end_cause,
      evaluate: Math.max(0, ...fights.map(({ grade }) => grade)),
      drop_items: fights.map(({ drops }) => drops),
    });
  });
});

/** Spoils of a beaten enemy, doubled in hard chapters during their activity. */
function leftBy({ npc }: Enemy, chapter: number, type: CampaignTypeEnum): RewardRow[] {
  const drops = dropsOf(npc, chapter);
  // Both conditions are needed; otherwise the drops go out as they are.
  if (type !== HARD || !runOf(ACTIVITY_TYPE.HARD_DOUBLE)) return drops;
  return drops.map((drop) =>
    drop.num ? { ...drop, num: 2 * drop.num } : { ...drop, value: 2 * drop.value },
  );
}
