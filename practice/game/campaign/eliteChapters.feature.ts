/*
 * Answers the client's requests about elite chapters: their state, single attacks, automatic
 * attacks and cards. The count of beaten enemies kept for each chapter is also the index of the
 * next enemy, so a victory both records progress and chooses the next opponent. Single and
 * automatic attacks draw on one daily allowance, which is stored with the player. A chapter's row
 * in the table of cards supplies the rewards for attacks as well as for bought cards.
 */
import { BattleFailedEnum, BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { EliteCardRow } from '@/static_data/EliteCardJson';
import { EliteCfgJson } from '@/static_data/EliteCfgJson';
import { InstanceMap } from '@/static_data/InstanceMap';
import { MapCfg } from '@/static_data/MapCfg';
import type { RewardRow } from '@/static_data/RewardRow';
import { armyOf, armyOfTroop } from '../../battle/armies';
import { readTable, rowsOf } from '../../tables';
import { comeHome, showBattle } from '../afterBattle';
import { feature } from '../feature';
import { table } from '../table';
import { tellDrops, withFestival } from './campaignVictories';
import { dropsOf } from './drops';
import { eliteAttacksLeft, noteEliteAttacks } from './eliteAttacks';

const chapters = table(EliteCfgJson);
const maps = table(MapCfg);
const cards = rowsOf<EliteCardRow>('EliteCard', 'EliteCard');
/** Merit for each attack, in addition to the chapter's rewards. */
const MERIT = 200;
const CARDS = 'elite cards';
/** Enemies that a veteran account has beaten in its last chapter. */
const BEATEN = 3;

/** Enemies of an elite chapter in their order. */
function enemiesOf(ident: number) {
  const map = new InstanceMap();
  map.setMapjson(readTable(`elite/${maps.getEliteMapName(ident)}`));
  map.sortMapObject();
  return map.getSortAryByIndex(map.getNpcCounts(true)).map((id) => {
    const npc = map.getObjectById(id);
    // A missing object yields the text "undefined" here and so NaN as the troop's number; the
    // attack handler refuses to fight if either the object or its troop is absent.
    return { npc, troop: map.getTroopById(Number.parseInt(`${npc?.troops}`, 10)) };
  });
}

/** Rewards of an attack or of a card used for it. */
const rewardsOf = (ident: number): RewardRow[] =>
  (cards[ident]?.Reward ?? []).map(({ costType, value, minValue, maxValue, multiplyLv }) => {
    // The reward is the middle of the range, rounded down: 100 to 201 gives 150.
    const amount = Math.floor((minValue + maxValue) / 2);
    // A row with a value names a particular item, so the amount goes into num; otherwise the
    // amount itself is the value.
    return value
      ? { costType, value, num: amount, multiplyLv }
      : { costType, value: amount, multiplyLv };
  });

/**
 * Elite chapters, whose enemies have to be beaten in order. A completed chapter can be fought
 * automatically.
 */
export default feature((player, { on, send, gain, pay, battlefield }) => {
  /** Number of beaten enemies by chapter. */
  const progress = new Map<number, number>();
  // An unknown chapter needs an infinite level and therefore counts as closed.
  const isOpen = (ident: number) =>
    player.level >= (chapters.getItemById(ident)?.needLevel ?? Infinity);
  const last = chapters.getMaxEliteIdByLevel(player.level);
  for (let ident = 1; player.isVeteran && ident <= last; ident++) {
    // With 6 as the last chapter, 1 to 5 are complete, and in 6 the enemy at index 3 comes next.
    progress.set(ident, ident < last ? enemiesOf(ident).length : BEATEN);
  }
  const beatenIn = (ident: number) => progress.get(ident) ?? 0;
  // The check for an open chapter comes first, so that no map is read for a closed or unknown one.
  const isMastered = (ident: number) => isOpen(ident) && beatenIn(ident) >= enemiesOf(ident).length;

  on(Protocol.C_2_S_ELITE_INSTANCE_INFO, ({ ident }) =>
    send(Protocol.S_2_C_ELITE_INSTANCE_INFO, {
      ident,
      attack_left: isOpen(ident) ? eliteAttacksLeft(player) : 0,
      index: beatenIn(ident),
      auto_attack: isMastered(ident) ? 1 : 0,
    }),
  );
  on(Protocol.C_2_S_ELITE_INSTANCE_ENTER, ({ ident }) => {
    if (isOpen(ident)) {
      send(Protocol.S_2_C_ELITE_INSTANCE_PROCESS, { ident, index: beatenIn(ident) });
    }
  });

  const refuse = (failed_res: BattleFailedEnum) =>
    send(Protocol.S_2_C_BATTLE_FAILED, { failed_res });
  on(Protocol.C_2_S_ELITE_INSTANCE_ATTACK, ({ ident, is_show }) => {
    const index = beatenIn(ident);
    // A closed chapter gives false and a completed one has no enemy at this index; both end as an
    // empty object and are refused below.
    const { npc, troop } = (isOpen(ident) && enemiesOf(ident)[index]) || {};
    const army = armyOf(player);
    if (!npc || !troop || eliteAttacksLeft(player) === 0) return refuse(BattleFailedEnum.NUMS_OVER);
    if (army.units.length === 0) return refuse(BattleFailedEnum.NOT_ENOUGH_SOLDIER);
    // Counted after the refusals but before the fight, so a defeat uses up an attack and a refused
    // request does not.
    noteEliteAttacks(player, 1);
    const foe = armyOfTroop(troop);
    // Drawn once, because drops depend on chance: the report, the player's gain and the message
    // about drops must all show the same goods.
    const spoils = [...withFestival(player, dropsOf(npc)), ...rewardsOf(ident)];
    const wonBy = (result: BattleResultEnum) => (result === BattleResultEnum.WIN ? spoils : []);
    const { result, attacker, reportId } = battlefield.fight(army, foe, {
      kind: ReportFieldTypeEnum.PVE_ELITE,
      rewards: wonBy,
    });
    comeHome(player, send, attacker, foe.level);
    gain(...wonBy(result));
    const isWon = result === BattleResultEnum.WIN;
    // After a defeat the index stays, and the same enemy has to be fought again.
    if (isWon) progress.set(ident, index + 1);
    player.deeds.add('elite');
    if (is_show) showBattle(send, reportId);
    const drops = tellDrops(wonBy(result));
    send(Protocol.S_2_C_BATTLE_DROPED_INFO, {
      win_type: result,
      is_auto: is_show ? 0 : 1,
      ...drops,
    });
    send(Protocol.S_2_C_ELITE_INSTANCE_ATTACK, { ident, index, result: isWon ? 1 : 0 });
  });
  on(Protocol.C_2_S_ELITE_INSTANCE_AUTO_ATTACK, ({ ident, attack_num }) => {
    const most = isMastered(ident) ? eliteAttacksLeft(player) : 0;
    // A request for 8 attacks with 5 left gives 5; a negative number, or a chapter not yet
    // completed, gives 0 and is still answered.
    const count = Math.max(0, Math.min(attack_num, most));
    noteEliteAttacks(player, count);
    player.deeds.add('elite', count);
    for (let attack = 0; attack < count; attack++) gain(...rewardsOf(ident));
    const geste = MERIT * count;
    if (count > 0) gain({ costType: Kind.MILITARY, value: geste });
    send(Protocol.S_2_C_ELITE_INSTANCE_AUTO_ATTACK, { ident, geste, count });
  });

  // A card is used at once, since no feature stores it.
  const tellCards = () =>
    send(Protocol.S_2_C_ELITE_CARDS_INFO, { buy_num: player.today.get(CARDS), card_info: '' });
  on(Protocol.C_2_S_ELITE_INSTANCE_CARD_INFO, tellCards);
  on(Protocol.C_2_S_ELITE_CARD_BUY, ({ card_id, value }) => {
    const price = cards[card_id]?.value ?? 0;
    // Rounded down once for the whole purchase: 3 cards at 15 with a factor of 0.9 cost 40, not
    // three times 13.
    const cost = Math.floor(price * player.discountOn(DISCOUNT_TYPE.ELITE_CARD) * value);
    const isSold = value > 0 && price > 0 && isOpen(card_id);
    // The conditions are tested before paying, so a refused purchase takes no gold.
    if (!isSold || !pay({ costType: Kind.GOLD, value: cost })) return;
    player.today.add(CARDS, value);
    for (let card = 0; card < value; card++) gain(...rewardsOf(card_id));
    send(Protocol.S_2_S_ELITE_CARD_BUY, { card_id, num: value });
  });
});
