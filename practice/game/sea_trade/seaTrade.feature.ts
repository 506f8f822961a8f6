/*
 * Answers the player's sea trade requests: sailing, watching the channel, helping and robbing.
 * Fleets live in the lane shared by the lords of a server, while the daily quotas are counted in
 * today and the pauses are kept in this closure. A fleet that has arrived stays in the lane until
 * unload pays for it, which is why several handlers begin with that call. The keep-alive request
 * also drives chance events, namely robbers and other ships that meet.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { SeaAccelerateRet, SeaRobRet, SeaStartRet } from '@/core/enum/SeaTradeEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { VipFuncEnum } from '@/core/enum/VipFuncEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { type GoodsInfo, SeaShip } from '@/network/protocol/ProtocolSeaTrade';
import { costsOf, HOLDS, type Load, PRICE_OF_WIND, SILVER_OF_SPEED_UP } from '@/rules/seaTrade';
import { VipFunc } from '@/static_data/VipFunc';
import { armyOf } from '../../battle/armies';
import { pack } from '../../link/codec';
import { draw } from '../dice';
import { feature } from '../feature';
import type { Player } from '../Player';
import { table } from '../table';
import { endOf, now, secondsUntil } from '../time';
import { GUARD, goodsAt, laneOf, shipsNear, VOYAGE, Voyage, waresOf } from './seaLane';
import { REST, rob } from './seaRobbery';

const { SEA_TRADE_GOOD_ADD_STEP: STEP, SEA_TRADE_GOOD_MAX_NUM: MOST } = CommonConfig;
const privileges = table(VipFunc);

/** Number of voyages a day. */
const VOYAGES = 3;
const HELPS = 10;
const ROBBERIES = 5;
/** Seconds until the player can help again. */
const HELP_REST = 60;
/** Number of simulated lords with a similar rank who may rob the player. */
const ROBBERS = 12;
/** Probability between two requests that robbers attack the player's ship, and that others meet. */
const DANGER = 0.08;
const TRAFFIC = 0.3;

/** Sea trade of the player: voyages, help and robberies. */
export default feature((player, service) => {
  const { on, send, pay, gain, everyone, lords } = service;
  const { today, info } = player;
  // End times of the player's own pauses. The initial 0 lies in the past, so the first help and
  // the first robbery need no wait.
  let helpRest = 0;
  let robRest = 0;
  let isWatching = false;

  const lane = () => laneOf(lords());
  const ownVoyage = () => lane().get(player);
  // Gives the way to reach a lord: the player's own connection, that of another seat, or a
  // function that does nothing for simulated lords.
  const sendTo = (other: Player) =>
    other === player
      ? send
      : (everyone().find((seat) => seat.player === other)?.send ?? (() => {}));

  const tellSelf = () => {
    const voyage = ownVoyage();
    send(Protocol.S_2_C_SEA_TRADE_LOAD_SELF_INFO, {
      accId: player.id,
      remainTime: secondsUntil(voyage?.until),
      remainAccelerateNums: HELPS - today.get('sea helps'),
      remainRobNums: ROBBERIES - today.get('sea robberies'),
      remainVoyageNums: VOYAGES - today.get('voyages'),
      cdTime: secondsUntil(voyage?.safeUntil),
      seaTradeTimeStamp: now(),
    });
  };

  /** Unloads the fleet after its arrival, whichever request comes first. */
  const unload = () => {
    const voyage = ownVoyage();
    if (!voyage?.isOver) return;
    // The fleet leaves the lane before its goods are credited. Timers and requests may both call
    // unload, and the later call finds no voyage and pays nothing.
    lane().delete(player);
    gain(...voyage.wares);
  };
  // The extra millisecond lets the timer fire when the voyage is already over, as unload would
  // otherwise do nothing. With unref a pending arrival does not keep the process alive.
  const awaitArrival = ({ until }: Voyage) => setTimeout(unload, until - Date.now() + 1).unref();

  on(Protocol.C_2_S_SEA_TRADE_LOAD_SELF_INFO, () => {
    unload();
    tellSelf();
  });

  // The channel

  const inSight = () => shipsNear(player, lords());
  const tellShip = ({ record }: Voyage) =>
    send(Protocol.S_2_C_SEA_TRADE_SHIP_INFO, { ship: record });

  on(Protocol.C_2_S_SEA_TRADE_ENTER_PORT, () => {
    unload();
    isWatching = true;
    send(Protocol.S_2_C_SEA_TRADE_ENTER_PORT, { ret: 0 });
    const ships = inSight().map(({ record }) => pack(SeaShip, record));
    // The records are packed before anything is sent, because the message states their total
    // length ahead of them.
    const dataLen = ships.reduce((sum, { length }) => sum + length, 0);
    send(Protocol.S_2_C_SEA_TRADE_LOAD_SHIPS_BEGIN, {});
    send(Protocol.S_2_C_SEA_TRADE_LOAD_SHIPS, { dataLen }, ...ships);
    send(Protocol.S_2_C_SEA_TRADE_LOAD_SHIPS_END, {});
  });

  // Voyages

  /** Loads of the holds; empty if one of them is impossible. */
  const read = (goods: readonly GoodsInfo[]): Load[] => {
    const rows = goodsAt(player);
    // Unknown goods and numbers outside 1 to MOST drop out here. The list is then shorter than the
    // request, and the comparison below rejects the whole cargo instead of sailing with a part of
    // it.
    const loads = goods.flatMap(({ goodId, goodNums }) => {
      const row = rows.find(({ ident }) => ident === goodId);
      return row && goodNums > 0 && goodNums <= MOST ? { row, steps: goodNums / STEP } : [];
    });
    return loads.length === goods.length && loads.length <= HOLDS ? loads : [];
  };

  const start = (loads: readonly Load[], isDownWind: boolean): SeaStartRet => {
    // A fleet that has just arrived must be cleared first, or it would count as under way and
    // block the next one.
    unload();
    if (ownVoyage()) return SeaStartRet.UNDER_WAY;
    if (loads.length === 0 || today.get('voyages') >= VOYAGES) return SeaStartRet.REFUSED;
    const costs = costsOf(loads);
    // The wind is added to any gold that the cargo costs, so that a single payment covers both and
    // cannot succeed by halves.
    if (isDownWind) costs.set(Kind.GOLD, (costs.get(Kind.GOLD) ?? 0) + PRICE_OF_WIND);
    const prices = [...costs].map(([costType, value]) => ({ costType, value: Math.ceil(value) }));
    if (!pay(...prices)) return SeaStartRet.REFUSED;
    const saved = privileges.getVipPowerCountByLevel(
      VipFuncEnum.SEA_TRANSPORTATION_TIME,
      info.vip_level,
    );
    // The privilege is a percentage and counts as 0 if there is none. With 20 percent and down
    // wind, 3600 becomes 3600 * 0.8 * 0.5 = 1440.
    const seconds = VOYAGE * (1 - (saved || 0) / 100) * (isDownWind ? 0.5 : 1);
    // Down wind the guard lasts for the whole voyage, otherwise for the usual time after
    // departure.
    const safe = isDownWind ? seconds : GUARD;
    const voyage = new Voyage(player, waresOf(loads), endOf(seconds), endOf(safe));
    // Help brings the arrival forward, so a new timer is needed. The older ones keep running and
    // do no harm, since unload checks the voyage each time.
    voyage.onChange = () => {
      awaitArrival(voyage);
      tellSelf();
    };
    lane().set(player, voyage);
    awaitArrival(voyage);
    today.add('voyages');
    player.deeds.add('sail');
    return SeaStartRet.SAILED;
  };
  on(Protocol.C_2_S_SEA_TRADE_START, ({ goods, isDownWind }) =>
    send(Protocol.S_2_C_SEA_TRADE_START, { ret: start(read(goods), isDownWind !== 0) }),
  );

  // Leaves out ships that have arrived but are still in the lane, so nobody can help or rob them.
  const findShip = (accId: number): Voyage | undefined =>
    [...lane().values()].find(({ owner, isOver }) => owner.id === accId && !isOver);

  // Helping

  const help = (voyage: Voyage | undefined): SeaAccelerateRet => {
    // The refusals come before the first change, so a refused request costs neither a help of the
    // day nor a pause. A ship that is gone and the player's own get the same answer.
    if (!voyage || voyage.owner === player) return SeaAccelerateRet.AT_HOME;
    if (today.get('sea helps') >= HELPS) return SeaAccelerateRet.OVER;
    if (secondsUntil(helpRest) > 0) return SeaAccelerateRet.RESTING;
    if (!voyage.canBeHelped) return SeaAccelerateRet.HELPED;
    voyage.help();
    today.add('sea helps');
    helpRest = endOf(HELP_REST);
    gain({ costType: Kind.COIN, value: SILVER_OF_SPEED_UP * player.level });
    return SeaAccelerateRet.DONE;
  };
  on(Protocol.C_2_S_SEA_TRADE_ACCELERATE, ({ accId }) => {
    const voyage = findShip(accId);
    const ret = help(voyage);
    // Read after the attempt, so that a successful help already reports its new pause.
    const accelerateCDTime = secondsUntil(helpRest);
    send(Protocol.S_2_C_SEA_TRADE_ACCELERATE, { ret, accelerateCDTime });
    if (voyage && ret === SeaAccelerateRet.DONE) tellShip(voyage);
  });

  // Robbing

  const refusalFor = (voyage: Voyage): SeaRobRet | null => {
    // Null means that the attack may go ahead. The order decides the answer when several reasons
    // hold: during the player's pause a guarded ship yields RESTING, not PROTECTED.
    if (today.get('sea robberies') >= ROBBERIES) return SeaRobRet.OVER;
    if (secondsUntil(robRest) > 0) return SeaRobRet.RESTING;
    if (voyage.isSafe) return SeaRobRet.PROTECTED;
    return armyOf(player).units.length === 0 ? SeaRobRet.NO_ARMY : null;
  };
  on(Protocol.C_2_S_SEA_TRADE_ROB, ({ accId }) => {
    const voyage = findShip(accId);
    const isMeant = voyage && voyage.owner !== player;
    const ret = isMeant ? refusalFor(voyage) : SeaRobRet.AT_HOME;
    if (!isMeant || ret !== null) {
      // A refusal uses the message of a real robbery, with an empty report and no goods.
      send(Protocol.S_2_C_SEA_TRADE_ROB, {
        ret: ret ?? SeaRobRet.AT_HOME,
        isRobber: 1,
        robCDTime: secondsUntil(robRest),
        objName: voyage?.owner.name ?? '',
        reportId: '',
        goodId: 0,
        costType: 0,
        costValue: 0,
      });
      return;
    }
    // Quota and pause are charged before the fight, so a defeat uses them up as well.
    today.add('sea robberies');
    robRest = endOf(REST);
    const loot = rob(player, voyage, sendTo, service);
    if (loot) gain(loot);
    tellShip(voyage);
  });

  // Simulated lords

  const meetRobbers = (voyage: Voyage) => {
    const distance = ({ level }: Player) => Math.abs(level - player.level);
    // Sorts a copy, because laneOf picks the trading lords by their place in the list and would
    // pick others after a change of order.
    const near = [...lords()].sort((one, other) => distance(one) - distance(other));
    const [robber] = draw(near.slice(0, ROBBERS), 1);
    // The spoils are dropped, as the robber is a simulated lord; the loss still counts for the
    // player's cargo.
    rob(robber, voyage, sendTo, service);
  };

  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    unload();
    const voyage = ownVoyage();
    // The fleet has been unloaded above if it was due, so robbers meet only one still at sea, and
    // only after its guard has ended.
    if (voyage && !voyage.isSafe && Math.random() < DANGER) meetRobbers(voyage);
    if (isWatching && Math.random() < TRAFFIC) {
      const [ship] = draw(
        inSight().filter(({ owner, isSafe }) => owner !== player && !isSafe),
        1,
      );
      // The ship may have arrived or been robbed meanwhile.
      if (ship) {
        // Such a meeting changes nothing but the guard, and no cargo is lost. It happens at most
        // once for each time the player enters the port.
        ship.safeUntil = endOf(GUARD);
        tellShip(ship);
      }
      isWatching = false;
    }
  });
});
