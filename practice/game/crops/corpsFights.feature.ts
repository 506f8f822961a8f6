/*
 * Runs the battles between corps for as long as somebody watches them. A player's entry starts
 * `goOn`, which fights one round, reports it and schedules itself again until the field is over
 * and `conclude` settles the place. The field carries the state shared by the players: both lines
 * of fighters, the visitors, the open challenge and the flag that a chain of rounds is running.
 * Inspiration and duels requested by players change that same field between rounds, and the
 * visitors are told of the outcome.
 */
import {
  BattleReportTypeEnum,
  CORP_PLAYER_CHANGE_NUM as Change,
  INSPIRE_TYPE,
} from '@/core/enum/BattleEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind, MAIL_SHOW_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { INSPIRATIONS, MAX_SIGN_IN_COUNT } from '@/rules/corpsBattle';
import { showBattle } from '../afterBattle';
import { link } from '../area/raidLetters';
import { later } from '../chat/chatVoices';
import { daysPassed } from '../date';
import { draw } from '../dice';
import { feature } from '../feature';
import { endOf, secondsUntil } from '../time';
import type { Fighter } from './CorpsField';
import { CorpsOffice } from './CorpsOffice';
import { warOf } from './CorpsWar';
import { conclude, tellBattles } from './corpsNews';
import type { Siege } from './Siege';

const { SUCCESS, FAILED } = ServerRetEnum;
/** Numbers of the client for the two sides, and for a member who has only gained inspiration. */
const [ATTACKERS, DEFENDERS] = [1, 2];
/**
 * Passed to `tellChange` as `op`, in the place of a value of `Change`.
 */
const INSPIRED = 0;
/** Seconds from one fight to the next. */
const FIGHT_INTERVAL = 4;
/** Seconds between two duels, and until a simulated lord accepts an open one. */
const DUEL_INTERVAL = 40;
const CHALLENGER_DELAY = 30;
/** Seconds of the tables until the drum can be beaten again. */
const DRUM_COOLDOWN = 1800;
/**
 * Compared with the attack level only; defence needs no limit of its own because it rises only
 * together with attack.
 */
const MAX_INSPIRATION = 10;
const DAY = 86_400;
/** Technologies whose level gives a corps a banner, and the level for it. */
const BANNERS = [31, 32, 38, 36];
const BANNER_LEVEL = 10;

/** Battles of an autumn evening, for players who enter them. */
export default feature((player, service) => {
  const { on, send, lords, pay, battlefield } = service;
  const office = new CorpsOffice(player, service);
  const war = () => warOf(lords());
  // A battle that does not concern the player's corps counts as not found, so the handlers below
  // need no check of their own for it.
  const find = (id: number) =>
    war().sieges.find((siege) => siege.id === id && siege.concerns(player.corps));
  // Kept for the player and not for a siege, so beating the drum in one battle also delays him in
  // another.
  let restedAt = 0;

  const recordOf = ({ name, attack, defence }: Fighter) => ({
    attack_name: name,
    attack_level: attack,
    defence_level: defence,
  });
  // A copy, empty when the siege has no field, so the loops over it are not disturbed by visitors
  // coming or going.
  const visitorsOf = ({ field }: Siege) => [...(field?.visitors ?? [])];

  const tellChange = (siege: Siege, op: number, fighter: Fighter, isOffense: boolean) => {
    const attacker = isOffense ? ATTACKERS : DEFENDERS;
    const change = { battle_type: 0, op, attacker, attacker_data: recordOf(fighter) };
    for (const visitor of visitorsOf(siege)) {
      office.tell(visitor, (tell) => tell(Protocol.S_2_C_MUTIL_BATTLER_PLAYER_CHANGE, change));
    }
  };

  const tellChallenge = (siege: Siege) => {
    const { challenge } = siege.field ?? {};
    // Without a challenge the names become empty and the numbers 0, which takes a finished duel
    // off the display. A challenge opened 10 seconds ago leaves 20 of its 30 seconds.
    const { champion, challenger, isOffense, openedAt = 0 } = challenge ?? {};
    // `isOffense` is the side of the champion. If he defends, the challenger is the one shown as
    // attacker.
    const [attacker, defender] = isOffense ? [champion, challenger] : [challenger, champion];
    const message = {
      fight_round: challenge ? 1 : 0,
      remain_time: challenge ? secondsUntil(openedAt + CHALLENGER_DELAY * 1000) : 0,
      ...{ atk_name: attacker?.name ?? '', atk_cool_time: 0 },
      ...{ def_name: defender?.name ?? '', def_cool_time: 0 },
    };
    for (const visitor of visitorsOf(siege)) {
      office.tell(visitor, (tell) => tell(Protocol.S_2_C_LOAD_GENERAL_FIGHT_INFO, message));
    }
  };

  // Course of the battle

  /** Runs the next fight as long as a player watches. */
  const goOn = (siege: Siege) => {
    const { field } = siege;
    // Clearing the flag matters: the next player to enter starts a new chain only if none is
    // marked as running.
    if (!field || field.visitors.size === 0 || !war().sieges.includes(siege)) {
      if (field) field.isRunning = false;
      return;
    }
    // Sides are noted while all fighters still stand in their lines, since the losers are reported
    // only after the fights.
    const sides = new Map(
      [...field.offense, ...field.defence].map((one) => [one, field.isOffense(one)]),
    );
    // The duel comes first and may already end the battle, in which case the clash is skipped.
    const leaving = [...arrangeDuel(siege)];
    // Read after `arrangeDuel`, which reports its own changes, so the comparison below catches
    // only a challenge altered by the clash.
    const { challenge } = field;
    if (!field.isOver) leaving.push(...field.clash(battlefield));
    if (challenge !== field.challenge) tellChallenge(siege);
    for (const fighter of leaving) {
      tellChange(siege, Change.DEC, fighter, sides.get(fighter) ?? false);
    }
    if (!field.isOver) {
      later(FIGHT_INTERVAL, () => goOn(siege));
      return;
    }
    // The chain ends here without a further `later`. The attackers have won if at least one of
    // them is left.
    const report = link(MAIL_SHOW_TYPE.BATTLE_REPORT, field.reportId, '观看最后一战');
    conclude(siege, { isTaken: field.offense.length > 0, report }, lords(), office);
  };

  /** Opens a duel, finds a challenger, or fights the duel; returns its loser. */
  const arrangeDuel = (siege: Siege): readonly Fighter[] => {
    const { field } = siege;
    // A garrison without a defending corps fights no duels.
    if (!field || !siege.defender) return [];
    const { challenge } = field;
    // The first in line is left out, as are fighters without a player and players who are not
    // idle; those decide for themselves whether to step forward.
    const idleOf = (fighters: readonly Fighter[]) =>
      fighters.slice(1).filter((one) => one.player && office.isIdle(one.player));
    if (challenge?.challenger) {
      const losers = field.duel(battlefield, (duelist, reportId) =>
        office.tell(duelist, (tell) => showBattle(tell, reportId, BattleReportTypeEnum.CHALLENGE)),
      );
      field.nextDuelAt = Date.now() + DUEL_INTERVAL * 1000;
      tellChallenge(siege);
      return losers;
    }
    // Two different waits: an open challenge is left to the players for 30 seconds, and a new one
    // may not open until 40 seconds after the last duel.
    const isWaiting = challenge && Date.now() < challenge.openedAt + CHALLENGER_DELAY * 1000;
    if (isWaiting || (!challenge && Date.now() < field.nextDuelAt)) return [];
    // An open challenge is answered from the side opposite the champion. A new one is opened from
    // the side opposite the player, or by the defenders if he has no fighter here. With the player
    // attacking, a defender steps forward, and 30 seconds later an idle attacker answers if nobody
    // else has.
    const side = challenge
      ? !challenge.isOffense
      : !field.isOffense(field.find(player) ?? field.offense[0]);
    const [fighter] = draw(idleOf(side ? field.offense : field.defence), 1);
    if (fighter && field.stepForward(fighter)) tellChallenge(siege);
    return [];
  };

  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    // Battles open on the keep-alive messages of clients; no timer here does it.
    for (const siege of war().openDue()) tellBattles(siege, lords(), office);
  });

  // Players on the battlefield

  const timeLeft = () => secondsUntil(endOf((1 - (daysPassed() % 1)) * DAY));

  on(Protocol.C_2_S_REQUEST_MUTI_BATTLE_ADD, ({ battle_id }) => {
    const siege = find(battle_id);
    const { field } = siege ?? {};
    if (!siege || !field || !player.corps) return;
    const isOffense = siege.attacker === player.corps;
    const mates = isOffense ? field.offense : field.defence;
    // Signing counts, not standing in the line, so a fighter who has lost cannot join again by
    // re-entering. If the line is full, the player can still watch.
    const isNew = !siege.signedOf(player.corps).includes(player);
    if (isNew && mates.length < MAX_SIGN_IN_COUNT) {
      siege.sign(player.corps, player);
      // Sent before the player becomes a visitor, so a newcomer does not get it; he finds himself
      // in the full lists sent below.
      tellChange(siege, Change.ADD, field.join(player, isOffense), isOffense);
    }
    field.visitors.add(player);
    const own = field.find(player);
    const { studies } = player.corps;
    send(Protocol.S_2_C_MUTIL_BATTLER_PVP_ADD_REP, {
      ...{ ret: SUCCESS, battle_id },
      buff_type: BANNERS.map((id) => Number((studies.get(id)?.level ?? 0) >= BANNER_LEVEL)),
      ...{ attack_lvl: own?.attack ?? 0, def_lvl: own?.defence ?? 0 },
      ...{ cool_time: secondsUntil(restedAt), delta_time: timeLeft() },
    });
    // The client knows the soldiers of a garrison from its tables.
    const defence = siege.defender ? field.defence : [];
    for (const [attacker, fighters] of [
      [ATTACKERS, field.offense],
      [DEFENDERS, defence],
    ] as const) {
      const attacker_data = fighters.map(recordOf);
      const battle_type = siege.defender ? 2 : 1;
      send(Protocol.S_2_C_MUTIL_BATTLER_PVP_ATTACKER_DATA, {
        battle_type,
        attacker,
        attacker_data,
      });
    }
    tellChallenge(siege);
    // Only one chain may run for a siege; a second would double the pace of the fights.
    if (!field.isRunning) later(FIGHT_INTERVAL, () => goOn(siege));
    field.isRunning = true;
  });

  on(Protocol.C_2_S_REQUEST_MUTI_BATTLE_EXIT, ({ battle_id }) => {
    // Only the watching ends. The player's fighter keeps his place, and the rounds stop once no
    // visitor is left.
    find(battle_id)?.field?.visitors.delete(player);
  });

  on(Protocol.C_2_S_REQUEST_MUTIL_BATTLE_INSPIRE, ({ battle_id, inspire_type }) => {
    const siege = find(battle_id);
    const own = siege?.field?.find(player);
    const isGold = inspire_type === INSPIRE_TYPE.GOLDEN_INSPIRE;
    const price = {
      costType: isGold ? Kind.GOLD : Kind.MILITARY,
      value: INSPIRATIONS[isGold ? 'gold' : 'geste'],
    };
    const isReady = own && own.attack < MAX_INSPIRATION && secondsUntil(restedAt) === 0;
    // `pay` stands last so that nothing is charged when the drum is not ready or the limit is
    // reached.
    if (!siege || !isReady || !pay(price)) {
      const cool_time = secondsUntil(restedAt);
      send(Protocol.S_2_C_MUTIL_BATTLE_INSPIRE_REP, { ret: FAILED, buff_type: 0, cool_time });
      return;
    }
    own.attack++;
    // Gold raises both levels, the other price only attack: from 3 and 1, gold leads to 4 and 2,
    // the other to 4 and 1.
    own.defence += Number(isGold);
    restedAt = endOf(DRUM_COOLDOWN);
    const cool_time = secondsUntil(restedAt);
    send(Protocol.S_2_C_MUTIL_BATTLE_INSPIRE_REP, { ret: SUCCESS, buff_type: 0, cool_time });
    tellChange(siege, INSPIRED, own, siege.attacker === player.corps);
  });

  on(Protocol.C_2_S_TAKEUP_FIGHT_GENERAL, ({ battle_id }) => {
    const siege = find(battle_id);
    const own = siege?.field?.find(player);
    // `stepForward` also opens duels, as in `arrangeDuel`, so an open challenge is required first;
    // this request can only accept one.
    const isTaken = own && siege?.field?.challenge && siege.field.stepForward(own);
    send(Protocol.S_2_C_TAKEUP_FIGHT_GENERAL, { ret: isTaken ? SUCCESS : FAILED });
    if (siege && isTaken) tellChallenge(siege);
  });
});
