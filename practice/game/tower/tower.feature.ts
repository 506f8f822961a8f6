/*
 * Leads a player through the trials tower one floor at a time, and lets him collect from completed
 * floors once a day. Entering creates a `Climb`, which holds the next guard, the defeats and the
 * inspiration until the player leaves or passes the floor. Attacks advance it guard by guard, and
 * a defeat blocks them until the player continues. The count of paid guards lies outside the
 * climb, so that starting the floor again does not pay twice.
 */
import { BattleFailedEnum, BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EFFECT_TYPE, GOLD_PAY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { VexaCostEnum } from '@/core/enum/VexaCostEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { TowerNpcReward } from '@/network/protocol/ProtocolTrialsTower';
import {
  FREE_CONTINUES,
  MOST_INSPIRED,
  meritOfGuard,
  meritToInspire,
  priceOfRush,
  RUSHES,
  rewardsBelow,
  SHARE_OF_INSPIRING,
  soulsOfGuard,
  TOWER_FIGHT,
  TOWER_INSPIRE,
} from '@/rules/tower';
import { TowerConfig } from '@/static_data/TowerConfig';
import type { Army } from '../../battle/Army';
import { armyOf } from '../../battle/armies';
import { comeHome } from '../afterBattle';
import { feature } from '../feature';
import { table, typeValue } from '../table';
import { armyOfGuard, guardsOf } from './towerFloors';

const { TOWER_MAX_LAYER } = VexaCostEnum;
const { ALL_ATTACK_PERCENT, ALL_DEFENSE_PERCENT } = EFFECT_TYPE;
/** Names of the daily counters. */
const RUSHED = 'tower rushes';
const IN_RANKING = 10;

const tower = table(TowerConfig);
const floors = Object.values(tower.json);

/** A player's fight against the guards of one floor. */
class Climb {
  /** Index of the next guard. */
  next = 0;
  /**
   * Defeats in this climb, which decide whether going on is still free.
   */
  defeats = 0;
  /** Whether the player has lost, and has to decide how to go on. */
  isDown = false;
  /**
   * Levels of inspiration, each worth `SHARE_OF_INSPIRING` of the effect. They end with the climb.
   */
  attack = 0;
  defence = 0;

  constructor(readonly floor: number) {}

  /** Army with its inspiration. */
  inspire(army: Army): Army {
    // Works on a copy, so that the bonus does not remain in the given army's effects.
    const effects = new Map(army.effects);
    for (const [type, level] of [
      [ALL_ATTACK_PERCENT, this.attack],
      [ALL_DEFENSE_PERCENT, this.defence],
    ] as const) {
      // Adds to what the army already has of this effect instead of replacing it.
      effects.set(type, (effects.get(type) ?? 0) + level * SHARE_OF_INSPIRING);
    }
    return { ...army, effects };
  }
}

/** Trials tower with ten guards on every floor, each of whom pays once. */
export default feature((player, { on, send, pay, gain, everyone, lords, battlefield }) => {
  // Undefined while the player is outside the tower.
  let climb: Climb | undefined;
  /** Number of guards on the next floor who have already paid. */
  let paidGuards = 0;

  // On the highest floor there is no next one, so the result stays there.
  const nextFloor = () => Math.min(player.towerFloor + 1, TOWER_MAX_LAYER);
  // One rush a day, and none before the first floor is completed.
  const rushesLeft = () => (player.towerFloor > 0 && player.today.get(RUSHED) === 0 ? 1 : 0);

  on(Protocol.C_2_S_LOAD_TRIALS_TOWER_INFO, () => {
    // Simulated lords and real players share one ranking; those without a completed floor are left
    // out.
    const climbers = [...lords(), ...everyone().map((seat) => seat.player)];
    send(Protocol.S_2_C_LOAD_TRIALS_TOWER_INFO, {
      curMaxLayerNo: player.towerFloor,
      leftfreeRushNum: rushesLeft(),
      rankInfo: climbers
        .filter(({ towerFloor }) => towerFloor > 0)
        .sort((one, other) => other.towerFloor - one.towerFloor)
        .slice(0, IN_RANKING)
        .map(({ towerFloor, name, info }) => {
          return { curPassNo: towerFloor, playerName: name, countryId: info.country_id };
        }),
    });
  });

  // Present floor

  on(Protocol.C_2_S_ENTER_TRIALS_TOWER, ({ layerId }) => {
    // Only the floor right above the last completed one can be entered. Entering it again starts
    // at the first guard without defeats or inspiration, and a refused request also ends a running
    // climb.
    const isNext = layerId === player.towerFloor + 1 && layerId <= TOWER_MAX_LAYER;
    climb = isNext ? new Climb(layerId) : undefined;
    send(Protocol.S_2_C_ENTER_TRIALS_TOWER, { ret: isNext ? 0 : 1, layerNo: layerId });
  });
  on(Protocol.C_2_S_LEAVE_TRIALS_TOWER, () => {
    // `paidGuards` is kept, so the guards beaten so far pay nothing on the next attempt.
    climb = undefined;
    send(Protocol.S_2_C_LEAVE_TRIALS_TOWER, { ret: 0 });
  });

  /** Reward of a beaten guard; empty if he has paid before. */
  const rewardOf = ({ floor, next }: Climb): TowerNpcReward => {
    const reward = new TowerNpcReward();
    // With three paid guards, those at 0 to 2 give an empty reward; the one at 3 pays and raises
    // the count to 4.
    if (next < paidGuards) return reward;
    paidGuards = next + 1;
    reward.soul = soulsOfGuard(floor);
    reward.geste = meritOfGuard(floor);
    // 0 means that the guard gives no equipment.
    reward.itemId = guardsOf(floor)[next].itemId ?? 0;
    gain(
      { costType: Kind.SOULWILL, value: reward.soul },
      { costType: Kind.MILITARY, value: reward.geste },
    );
    if (reward.itemId) gain({ costType: Kind.EQUIPMENT, value: reward.itemId, num: 1 });
    return reward;
  };

  const pass = (floor: number) => {
    climb = undefined;
    // The count belongs to the floor just left, and the guards of the next one have not paid yet.
    paidGuards = 0;
    player.towerFloor = floor;
    const layReward = tower.getItemById(floor)?.Reward ?? [];
    gain(...layReward);
    send(Protocol.S_2_C_PASS_TRIALS_TOWER_LAYER, { curLayerId: floor, layReward });
  };

  on(Protocol.C_2_S_ATTACK_TRIALS_TOWER_NPC, ({ layerId, npcId }) => {
    const army = armyOf(player);
    // The guard must be the next in order, on the floor of the climb, and no defeat may be
    // pending. Without a climb the first comparison already fails.
    const isTurn =
      climb?.floor === layerId && !climb.isDown && guardsOf(layerId)[climb.next].ident === npcId;
    // An empty army gets its own message and no fight, so it does not count as a defeat.
    if (isTurn && army.units.length === 0) {
      const { NOT_ENOUGH_SOLDIER: failed_res } = BattleFailedEnum;
      return send(Protocol.S_2_C_BATTLE_FAILED, { failed_res });
    }
    // Requests out of turn are answered like a defeat, but without a report, and the climb stays
    // as it was.
    if (!climb || !isTurn) {
      send(Protocol.S_2_C_ATTACK_TRIALS_TOWER_NPC, {
        ret: TOWER_FIGHT.LOST,
        npcId,
        battleReport: '',
        npcReward: new TowerNpcReward(),
      });
      return;
    }
    const foes = armyOfGuard(layerId, climb.next);
    const kind = ReportFieldTypeEnum.PVE_TRIALS_TOWER;
    // The inspired army exists for this fight alone.
    const fight = battlefield.fight(climb.inspire(army), foes, { kind });
    comeHome(player, send, fight.attacker, Math.min(foes.level, player.level));
    const isWon = fight.result === BattleResultEnum.WIN;
    send(Protocol.S_2_C_ATTACK_TRIALS_TOWER_NPC, {
      ret: isWon ? TOWER_FIGHT.WON : TOWER_FIGHT.LOST,
      npcId,
      battleReport: fight.reportId,
      npcReward: isWon ? rewardOf(climb) : new TowerNpcReward(),
    });
    // The climb goes on after a defeat: `next` is unchanged, so the same guard waits once the
    // player continues.
    if (!isWon) {
      climb.isDown = true;
      climb.defeats++;
      return;
    }
    player.deeds.add('tower');
    // Must come after the reward, which is reckoned from the index of the guard just beaten.
    climb.next++;
    // The last guard completes the floor, so its message follows the answer to the attack.
    if (climb.next === guardsOf(layerId).length) pass(layerId);
  });

  on(Protocol.C_2_S_CONTINUE_RUSH_TOWER, () => {
    // Continuing costs nothing while the player is not down, or as long as his defeats do not
    // exceed the free ones.
    const isFree = !climb?.isDown || climb.defeats <= FREE_CONTINUES;
    const value = isFree ? 0 : typeValue('GoldPay', GOLD_PAY_TYPE.CONTINUE_TOWER);
    // The climb is checked first, so nothing is paid outside the tower.
    const isUp = !!climb && pay({ costType: Kind.GOLD, value });
    if (climb && isUp) climb.isDown = false;
    send(Protocol.S_2_C_CONTINUE_RUSH_TOWER, { ret: isUp ? 0 : 1 });
  });

  on(Protocol.C_2_S_TOWER_INSPIRE, ({ inspireType }) => {
    // Values before the change. The conditions below compare these, so raising the attack does not
    // influence the choice for the defence.
    const { attack = 0, defence = 0, floor = 0 } = climb ?? {};
    const isGold = inspireType === TOWER_INSPIRE.GOLD;
    const cost = isGold
      ? { costType: Kind.GOLD, value: typeValue('GoldPay', GOLD_PAY_TYPE.TOWER_INSPIRE) }
      : { costType: Kind.MILITARY, value: meritToInspire(floor) };
    // There is room as long as the lower value is below its limit. Gold may then raise just one of
    // them, if the other is already full.
    const isRoom = Math.min(attack, defence) < MOST_INSPIRED;
    // Payment stands last, because it must not happen if another condition fails.
    const isDone = !!climb && isRoom && pay(cost);
    if (climb && isDone) {
      // Gold raises both values, merit the lower one.
      if (isGold || attack <= defence) climb.attack = Math.min(attack + 1, MOST_INSPIRED);
      // With merit, equal values favour the attack: 2 and 2 become 3 and 2, and the next time 3
      // and 3.
      if (isGold || attack > defence) climb.defence = Math.min(defence + 1, MOST_INSPIRED);
    }
    send(Protocol.S_2_C_TOWER_INSPIRE, {
      ret: isDone ? 0 : 1,
      atkVal: climb?.attack ?? 0,
      defVal: climb?.defence ?? 0,
    });
  });

  // Completed floors

  on(Protocol.C_2_S_AUTORUSH_TOWER_EXCHANGE, ({ type }) => {
    // An unknown type gives no rounds and is refused below, before anything is paid.
    const rounds = RUSHES[type] ?? 0;
    const value = priceOfRush(type, typeValue('GoldPay', GOLD_PAY_TYPE.FORCE_TOWER));
    const isDone = rounds > 0 && rushesLeft() > 0 && pay({ costType: Kind.GOLD, value });
    const towerLevel = player.buildings.get(BuildEnum.TRIALS_TOWER) ?? 0;
    // The sums of the completed floors are multiplied by the rounds, so 200 of a kind in 3 rounds
    // becomes 600. Kinds that come to nothing are left out.
    const layReward = isDone
      ? [...rewardsBelow(floors, nextFloor(), towerLevel)]
          .map(([costType, total]) => ({ costType, value: total * rounds }))
          .filter(({ value: total }) => total > 0)
      : [];
    // Uses up the day's rush, and only after a paid one. A refusal is answered with an empty
    // reward.
    if (isDone) player.today.add(RUSHED);
    gain(...layReward);
    send(Protocol.S_2_C_AUTORUSH_TOWER_EXCHANGE, { layReward });
  });
});
