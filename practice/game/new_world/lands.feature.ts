/*
 * Lets a player take, join, plunder and conquer lands, and keeps his view of them up to date. A
 * request first looks up the land and the warlord, checks the conditions, acts through the realm's
 * lands, counts the action for the day and then answers with the resulting state. The regular
 * message pays harvests and resends what the player looks at. For this the handlers share the
 * shown land and the one reported last as his own.
 */
import { NewWorldNoticeStatus as Event } from '@/core/enum/NewWorldEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  DEFENDED,
  LAND_PLACES,
  LAST_JOINING,
  OCCUPATIONS,
  PLUNDERS,
  PRICE_OF_VIGOUR,
} from '@/rules/lands';
import { armyOf } from '../../battle/armies';
import { draw } from '../dice';
import { feature } from '../feature';
import { endOf, secondsSince } from '../time';
import type { Land } from './Land';
import { eventOf, ownersOf, stateOf } from './landNews';
import { batchesOf, clockOf, slowClockOf } from './news';
import { realmOf, warlordOf } from './Realm';
import type { Warlord } from './Warlord';

/**
 * Keys of the daily counters; reading and adding must use the same ones.
 */
const [TAKEN, PLUNDERED] = ['lands taken', 'lands plundered'];
/** Seconds until the player can conquer another land. */
const CONQUEST_COOLDOWN = 3600;

/** Lands of the new world: taking, joining, plundering and conquering. */
export default feature((player, service) => {
  const { on, send, pay, gain, atLogin } = service;
  const { today } = player;
  const self = () => warlordOf(player, service);
  // Runs live() at each call, so the lands may have changed since an earlier call in the same
  // handler.
  const lands = () => {
    const { lands: all } = realmOf(player, service);
    all.live();
    return all;
  };
  // Stops at 0 even if the counter has passed the limit.
  const takesLeft = () => Math.max(0, OCCUPATIONS - today.get(TAKEN));
  const plundersLeft = () => Math.max(0, PLUNDERS - today.get(PLUNDERED));
  /** Land that the player looks at, and the one that he works on as sent last. */
  let shown: Land | undefined;
  // Compared by identity with the present land, to notice a change that the client has not been
  // told of.
  let held: Land | undefined;

  // Remembers the land before sending it, so that the regular message reports only later changes.
  // The place counts from 1, with 0 for no land.
  const tellOwn = () => {
    const warlord = self();
    const land = warlord && lands().of(warlord);
    held = land;
    send(Protocol.S_2_C_NEWWORLD_PERSONAL_RESOURCE, {
      occupy_num: takesLeft(),
      plunder_num: plundersLeft(),
      index: land?.page ?? 0,
      ident: land?.row.ident ?? 0,
      res_pos: land && warlord ? land.workers.indexOf(warlord) + 1 : 0,
      end_time: land ? slowClockOf(land.end) : 0,
      occupier_num: land?.workers.length ?? 0,
    });
  };
  on(Protocol.C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO, tellOwn);

  /** Pays the player's harvests; those earned in his absence wait for him. */
  const collect = () => {
    // Without a harvest nothing is sent, so this can run at each regular message.
    const warlord = self();
    const harvest = warlord && lands().collect(warlord);
    if (!harvest) return;
    const { silver, food } = harvest;
    gain({ costType: Kind.COIN, value: silver }, { costType: Kind.FOOD, value: food });
    send(Protocol.S_2_C_NEWWORLD_MINE_EARNING, { food, money: silver });
    tellOwn();
  };
  atLogin(() => {
    shown = undefined;
    collect();
  });
  // The harvest comes first: collecting one calls tellOwn, which renews held, so the comparison
  // after it does not send the same land twice.
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    const warlord = self();
    if (!warlord) return;
    collect();
    // Another lord may have driven the player away.
    if (lands().of(warlord) !== held) tellOwn();
    // Time passes quickly on this server, so the page is sent again and again.
    tellPage();
    if (shown) send(Protocol.S_2_C_NEWWORLD_MINE_OWNER_INFO, ownersOf(shown));
  });

  // Shown page

  const tellPage = () => {
    // An index without lands, such as that of a player who looks at no page, sends nothing.
    const { page: index = 0 } = self() ?? {};
    const onPage = lands().all.filter(({ page }) => page === index);
    if (!onPage.length) return;
    const occupy_info_ary = onPage.map(stateOf);
    send(Protocol.S_2_C_NEWWORLD_MINE_INFO_BY_PAGE, { index, occupy_info_ary });
  };
  on(Protocol.C_2_S_NEWWORLD_REQUEST_MINE_INFO_BY_PAGE, ({ index }) => {
    const warlord = self();
    // The page is kept on the warlord, from where tellPage reads it now and at each regular
    // message.
    if (warlord) warlord.page = index;
    tellPage();
  });
  on(Protocol.C_2_S_NEWWORLD_QUIT_RESOURCE_LAYER, () => {
    // Clearing both the page and the shown land ends their repeated sending.
    const warlord = self();
    if (warlord) warlord.page = 0;
    shown = undefined;
  });

  on(Protocol.C_2_S_NEWWORLD_GET_MINE_OWNER_INFO, ({ index, ident }) => {
    // An unknown land clears the shown one. The choice also decides which small land is taken
    // later.
    shown = lands().find(index, ident);
    if (shown) send(Protocol.S_2_C_NEWWORLD_MINE_OWNER_INFO, ownersOf(shown));
  });

  on(Protocol.C_2_S_NEWWORLD_REQUEST_MINE_INFO, () => {
    for (const occupy_info_ary of batchesOf(lands().events.map(eventOf))) {
      send(Protocol.S_2_C_NEWWORLD_MINE_INFO_BEGIN, { occupy_info_ary });
    }
    send(Protocol.S_2_C_NEWWORLD_MINE_INFO_END, { add_ress: '' });
  });

  // Actions

  /** Player's warlord, if he can still take a land today. */
  const warlordForLand = () => {
    // A lord works on one land at a time, so one who already has a land is turned away like one
    // without takes left.
    const warlord = self();
    return warlord && takesLeft() > 0 && !lands().of(warlord) ? warlord : undefined;
  };
  // Counts from now to the end of the work, so it shrinks as the end approaches.
  const secondsLeft = ({ end }: Land) => secondsSince(Date.now(), end);

  /** Whether a lord can join the workers of a land. */
  const isOpenFor = (land: Land, { country }: Warlord) =>
    land.country === country &&
    !land.isSmall &&
    land.workers.length < LAND_PLACES &&
    secondsLeft(land) >= LAST_JOINING;

  on(Protocol.C_2_S_NEWWORLD_OCCUPY_MINE, ({ index, ident, occupy }) => {
    const land = lands().find(index, ident);
    const warlord = warlordForLand();
    // A positive occupy asks for a free land, 0 for a place beside its workers. If the player
    // sends 1 but another lord has taken the land meanwhile, isFree is false while the wish is
    // true, and the request is refused instead of becoming a joining.
    const isFree = !land?.owner;
    // The land may have changed since the player saw it.
    const isPossible =
      land && warlord && isFree === occupy > 0 && (isFree || isOpenFor(land, warlord));
    if (isPossible) {
      today.add(TAKEN);
      if (isFree) lands().take(land, warlord);
      else lands().follow(land, warlord);
    }
    // Read after the action, so a new worker finds his place here. It is 0 if he was refused, as
    // indexOf then gives -1, or if no warlord qualified.
    send(Protocol.S_2_C_NEWWORLD_OCCUPY_MINE, {
      result: isPossible ? 0 : 1,
      index,
      ident,
      res_pos: land && warlord ? land.workers.indexOf(warlord) + 1 : 0,
      occupy,
      end_time: land ? slowClockOf(land.end) : 0,
      occupy_num: takesLeft(),
    });
    tellOwn();
  });

  // Stands last in the conditions, so the army is built only if the others hold.
  const isReady = () => armyOf(player, self()?.formation).units.length > 0;

  on(Protocol.C_2_S_NEWWORLD_FORCE_OCCUPY_MINE, ({ index, ident }) => {
    const land = lands().find(index, ident);
    const warlord = warlordForLand();
    // Conquest needs a land of another country whose remaining time has fallen to DEFENDED or
    // less; until then its workers cannot be driven out.
    const isPossible =
      land?.owner &&
      !land.isSmall &&
      land.country !== warlord?.country &&
      secondsLeft(land) <= DEFENDED &&
      (self()?.vigourAt ?? 0) <= Date.now() &&
      isReady();
    const event = warlord && isPossible ? lands().force(land, warlord) : undefined;
    const isWon = event?.kind === Event.FORCE_OCCUPY_SUC;
    // Any fight tires the lord, won or lost, but only a victory uses up one of the day's takes.
    if (event && warlord) warlord.vigourAt = endOf(CONQUEST_COOLDOWN);
    if (isWon) today.add(TAKEN);
    send(Protocol.S_2_C_NEWWORLD_FORCE_OCCUPY_MINE, {
      result: isWon ? 0 : 1,
      index,
      ident,
      end_time: land ? slowClockOf(land.end) : 0,
      attack_time: clockOf(self()?.vigourAt ?? 0),
      occupy_num: takesLeft(),
      report_id: event?.reportId ?? '',
      add_ress: '',
    });
    tellOwn();
  });

  on(Protocol.C_2_S_NEWWORLD_GOLD_RESET_OCCUPY_MINE_CD, () => {
    const warlord = self();
    const isTired = warlord !== undefined && warlord.vigourAt > Date.now();
    // Pays only while some waiting time remains. Without it, or if the payment fails, the answer
    // shows the unchanged time.
    if (isTired && pay({ costType: Kind.GOLD, value: PRICE_OF_VIGOUR })) warlord.vigourAt = 0;
    const res_attack_time = clockOf(warlord?.vigourAt ?? 0);
    send(Protocol.S_2_C_NEWWORLD_GOLD_RESET_OCCUPY_MINE_CD, { res_attack_time });
  });

  on(Protocol.C_2_S_NEWWORLD_PLUNDER_MINE, ({ index, ident }) => {
    const land = lands().find(index, ident);
    // Unlike taking, plundering is open to a lord who already works on a land, and it has a daily
    // limit of its own.
    const warlord = self();
    const isPossible =
      land?.owner &&
      !land.isSmall &&
      land.country !== warlord?.country &&
      land.protectedUntil <= Date.now() &&
      plundersLeft() > 0 &&
      isReady();
    const event = warlord && isPossible ? lands().plunder(land, warlord) : undefined;
    const { silver = 0, food = 0, gold = 0, reportId = '' } = event ?? {};
    // A failed attempt that led to an event counts as well.
    if (event) today.add(PLUNDERED);
    // Food decides whether anything is paid out; silver and gold come only along with it.
    if (food > 0) {
      gain(
        { costType: Kind.COIN, value: silver },
        { costType: Kind.FOOD, value: food },
        { costType: Kind.GOLD, value: gold },
      );
    }
    send(Protocol.S_2_C_NEWWORLD_PLUNDER_MINE, {
      result: event?.kind === Event.PLUNDER_SUC ? 0 : 1,
      plunder_num: plundersLeft(),
      food,
      money: silver,
      golden: gold,
      report_id: reportId,
      add_ress: '',
    });
  });

  // Small lands: the shown one or, if it is taken, any free one

  on(Protocol.C_2_S_NEWWORLD_SINGLE_MINE_INFO, () =>
    send(Protocol.S_2_C_NEWWORLD_SINGLE_MINE_INFO, { total_num: lands().free.length }),
  );
  on(Protocol.C_2_S_NEWWORLD_OCCUPY_SINGLE_MINE, () => {
    const warlord = warlordForLand();
    const { free } = lands();
    // With no free land, the draw leaves land undefined, and the answer reports an end of 0.
    const [land] = shown && free.includes(shown) ? [shown] : draw(free, 1);
    if (warlord && land) {
      lands().take(land, warlord);
      today.add(TAKEN);
    }
    // The free lands are fetched again, so the number no longer includes the one just taken.
    send(Protocol.S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE, {
      end_time: warlord && land ? slowClockOf(land.end) : 0,
      total_num: lands().free.length,
      occupy_num: takesLeft(),
    });
    tellOwn();
  });
});
