/*
 * Handles what happens to a player on his way through an ancient city: moves, fights, inspiration,
 * detours, bribes, rivals and guides. The state is kept in `player.exploration`, whose `present`
 * tells what stands before him, and requests that do not fit it are mostly dropped without an
 * answer. A move reveals the next encounter through `meet` or leads down a floor. Victories and
 * finds are collected in the exploration, and the helpers in explorations report them and pay them
 * at the end.
 */
import { AncientBattleType, AncientRewardType } from '@/core/enum/AncientCityEnum';
import { BattleFailedEnum, BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  MOST_INSPIRED,
  PRICE_OF_BRIBE,
  PRICE_OF_INSPIRATION,
  priceOfDetour,
  priceOfRematch,
} from '@/rules/ancientCity';
import type { RewardRow } from '@/static_data/RewardRow';
import type { Army } from '../../battle/Army';
import { armyOf, armyOfPlaces } from '../../battle/armies';
import { comeHome, showBattle } from '../afterBattle';
import { draw, roll } from '../dice';
import { feature } from '../feature';
import type { Player } from '../Player';
import { powerOf } from '../power';
import type { Exploration, Meeting } from './Exploration';
import {
  findTreasure,
  goDown,
  goHome,
  openCities,
  tellFight,
  tellOutside,
  tellReward,
  tellScene,
  tellSpoils,
  tellTroop,
  winFloor,
} from './explorations';

const { NPC, PLAYER } = AncientBattleType;

/** Inspiration of the army: gain, and probability of success, both in percent. */
const INSPIRATION = { step: 5, chance: 70 };
/** Reward of a fight against another player. */
const STAKE: RewardRow = { costType: Kind.ORANGE_JADE, value: 1 };
/** Number of lords with a similar level among whom a rival is chosen. */
const RIVALS = 20;
/** Number of lords whose victories are shown as guides. */
const GUIDES = 5;
/**
 * Each candidate costs a whole simulated fight, so this bounds the work of one request: at most 12
 * fights for at most 5 guides.
 */
const CANDIDATES = 12;

/** Encounters in an ancient city. */
export default feature((player, service) => {
  const { on, send, pay, lords, battlefield } = service;
  const payGold = (value: number) => pay({ costType: Kind.GOLD, value });

  // On the way

  const meet: Readonly<Record<Meeting, (way: Exploration) => void>> = {
    treasure: (way) => findTreasure(send, way),
    troop: (way) => tellTroop(send, way),
    player: (way) => {
      // The rival is drawn once and kept until the challenge is settled, so that the lord shown is
      // also the lord fought.
      way.rival ??= draw(nextTo(player.level).slice(0, RIVALS), 1)[0];
      const { name, level, generals } = way.rival;
      send(Protocol.S_2_C_ANCIENT_CITY_MEET_PLAYER, {
        name,
        level,
        power: strengthOf(way.rival),
        general_id: generals[0].id,
      });
    },
    jadeMerchant: () => send(Protocol.S_2_C_ANCIENT_CITY_MEET_MERCHANT, {}),
    goldMerchant: () => send(Protocol.S_2_C_ANCIENT_CITY_MEET_GOLD_MERCHANT, {}),
  };
  const nextTo = (level: number) => {
    const distance = (lord: Player) => Math.abs(lord.level - level);
    // Sorting works in place, so it is done on a copy of the list.
    return [...lords()].sort((one, other) => distance(one) - distance(other));
  };

  on(Protocol.C_2_S_ANCIENT_CITY_MOVE, () => {
    const way = player.exploration;
    if (!way) return tellOutside(player, send);
    // After an interruption one move is spent on showing the scene again; the next one goes on
    // from there.
    if (way.isInterrupted) {
      way.stepBack();
      return tellScene(send, way);
    }
    send(Protocol.S_2_C_ANCIENT_CITY_MOVE, { step: way.floor });
    // Behind the last troop there is nothing left to meet, so the answer is about the secret room,
    // with an empty list of spoils.
    if (way.isThrough) return tellSpoils(send, way);
    // A troop cannot be passed like this.
    const meeting = way.present === 'troop' ? way.present : way.goOn();
    // Without a further meeting the floor is finished, and the move leads down.
    if (meeting) meet[meeting](way);
    else goDown(player, send, way);
  });

  // Fights

  const inspired = (army: Army, [attack, defence]: readonly number[]): Army => {
    // The bonus goes into a copy, so it holds for this fight and does not pile up in the army's
    // own map. Percents become fractions: 30 added to an effect of 0.2 gives 0.5.
    const effects = new Map(army.effects);
    const add = (type: EFFECT_TYPE, percent: number) =>
      effects.set(type, (effects.get(type) ?? 0) + percent / 100);
    add(EFFECT_TYPE.ALL_ATTACK_PERCENT, attack);
    add(EFFECT_TYPE.ALL_DEFENSE_PERCENT, defence);
    return { ...army, effects };
  };
  /** Runs a fight, and returns whether the player has won; he needs soldiers for it. */
  const fight = (foe: Army, way: Exploration, spoils: readonly RewardRow[]) => {
    const army = inspired(armyOf(player), way.inspired);
    const { result, attacker, reportId } = battlefield.fight(army, foe, {
      kind: ReportFieldTypeEnum.PVE_ANCIENT_CITY,
      // A defeat is given an empty list. The haul is filled by the callers, through `winFloor` or
      // `way.find`.
      rewards: (outcome) => (outcome === BattleResultEnum.WIN ? spoils : []),
    });
    comeHome(player, send, attacker, foe.level);
    showBattle(send, reportId);
    return result === BattleResultEnum.WIN;
  };
  // Tells the client itself when there are no units, so callers just return on false.
  const canFight = () => {
    const hasMen = armyOf(player).units.length > 0;
    const { NOT_ENOUGH_SOLDIER: failed_res } = BattleFailedEnum;
    if (!hasMen) send(Protocol.S_2_C_BATTLE_FAILED, { failed_res });
    return hasMen;
  };

  on(Protocol.C_2_S_ANCIENT_CITY_ATTACK, () => {
    const way = player.exploration;
    // Soldiers are checked before any payment, so a player without them is not charged for a
    // rematch.
    if (way?.present !== 'troop' || !canFight()) return;
    if (way.isBeaten) {
      // The price follows from the rematches already paid, hence the counter rises only after the
      // payment. The first attack on a troop is free.
      if (!payGold(priceOfRematch(way.rematches))) return;
      way.rematches++;
    }
    const foe = armyOfPlaces(way.troop, way.layer.level);
    const isWon = fight(foe, way, way.spoils);
    // Kept after a defeat: it makes the next attack a rematch, rules out a detour and allows a
    // bribe. A victory clears it before the floor is won.
    way.isBeaten = !isWon;
    tellFight(send, NPC, isWon);
    if (isWon) winFloor(player, send, way);
  });
  on(Protocol.C_2_S_ANCIENT_CITY_INSPIRE, () => {
    const { inspired: gains } = player.exploration ?? {};
    if (!gains) return;
    // An army at its limit is not charged.
    const [buff_type = 0] = draw(
      [...gains.keys()].filter((type) => gains[type] < MOST_INSPIRED),
      1,
    );
    // With both values at the limit nothing is drawn and `buff_type` falls back to 0, whose value
    // fails this test before any gold is taken. The answer then has res 0 and the unchanged value.
    const isTried = gains[buff_type] < MOST_INSPIRED && payGold(PRICE_OF_INSPIRATION);
    // A failed try is paid as well; it adds 0 * 5.
    const res = Number(isTried && roll(100) < INSPIRATION.chance);
    gains[buff_type] += res * INSPIRATION.step;
    send(Protocol.S_2_C_ANCIENT_CITY_INSPIRE, { res, buff_type, value: gains[buff_type] });
  });
  on(Protocol.C_2_S_ANCIENT_CITY_DETOUR, () => {
    const way = player.exploration;
    // The payment comes last in the condition, so a refused detour costs nothing. A beaten player
    // has to fight again, bribe or give up.
    if (way?.present !== 'troop' || way.isBeaten || !payGold(priceOfDetour(way.detours))) return;
    way.detours++;
    // Must come before `isThrough` is read, as this may have been the last troop. Unlike a
    // victory, a detour brings no spoils and no progress in the city.
    way.passTroop();
    send(Protocol.S_2_C_ANCIENT_CITY_DETOUR, {});
    if (way.isThrough) tellSpoils(send, way);
    else goDown(player, send, way);
  });
  on(Protocol.C_2_S_ANCIENT_CITY_FIND_REWARD, () => {
    const way = player.exploration;
    // `goHome` pays out the whole haul, so the bribe buys back what a defeat would cost.
    if (!way?.isBeaten || way.floor === 1 || !payGold(PRICE_OF_BRIBE)) return;
    send(Protocol.S_2_C_ANCIENT_CITY_FIND_REWARD, {});
    goHome(player, service, AncientRewardType.FIND);
  });

  on(Protocol.C_2_S_ANCIENT_CITY_CHALLENGE, ({ result }) => {
    const way = player.exploration;
    if (way?.present !== 'player' || !way.rival) return;
    // Without soldiers the meeting stays open, and the player can still decline it.
    if (result && !canFight()) return;
    const foe = armyOf(way.rival);
    // Cleared before the fight and also when he declines, so one meeting allows one decision. The
    // rival's army has to be built before this.
    way.rival = undefined;
    way.present = undefined;
    if (!result) return;
    const isWon = fight(foe, way, [STAKE]);
    tellFight(send, PLAYER, isWon);
    if (isWon) {
      // The jade won joins the haul and is paid at the end, whereas a lost stake is taken at once.
      way.find([STAKE]);
      tellReward(send, AncientRewardType.CHALLENGE, [STAKE]);
    } else if (pay(STAKE)) {
      // Sent only if the stake could be paid; a player without jade loses nothing.
      send(Protocol.S_2_C_ANCIENT_CITY_GET_LOSE_JADE, { cost_type: STAKE.costType });
    }
  });

  // Guides

  /** Present encounter, or else the gate of the last city. */
  const present = () => {
    if (player.exploration) return player.exploration;
    // City 1 is open to everybody, so the list has a last element.
    const layer = openCities(player).at(-1)!.Layer[0];
    return { layer, troop: layer.Troop[0] };
  };
  on(Protocol.C_2_S_ANCIENT_CITY_LOOKUP_GUIDE, ({ country_id }) => {
    const { layer, troop } = present();
    const foe = armyOfPlaces(troop, layer.level);
    // Lords nearest to the troop's level come first. Their fights are really run, because each
    // guide needs a report to show.
    const guides = nextTo(layer.level)
      .filter(({ info }) => info.country_id === country_id)
      .slice(0, CANDIDATES)
      .map((lord) => ({ lord, ...battlefield.fight(armyOf(lord), foe) }))
      .filter(({ result }) => result === BattleResultEnum.WIN)
      .map(({ lord: { name, level }, reportId }) => ({ name, level, report_id: reportId }));
    send(Protocol.S_2_C_ANCIENT_CITY_LOOKUP_GUIDE, { guides: guides.slice(0, GUIDES) });
  });
});

/**
 * Rounded once, after adding: two generals of 10.4 give 21, not 20.
 */
const strengthOf = (lord: Player): number =>
  Math.round(lord.generals.reduce((sum, general) => sum + powerOf(lord, general), 0));
