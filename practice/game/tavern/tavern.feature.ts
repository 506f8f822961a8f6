/*
 * Runs a player's tavern: who sits there, what a talk brings, and how points are spent on
 * generals. The guests, the city, the progress towards a god and the last teacher are kept here
 * for the player. Paid drinks and searches raise that progress and replace the guests; a paid talk
 * removes its guest and can bring goods, points or a general. Points go into the player's goods
 * first and reach a general through a separate request. Refused requests are answered too, with
 * the state as it stands.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { TAVERN_NPC_TYPE as Type } from '@/core/enum/TavernEnum';
import {
  DISCOUNT_TYPE,
  EFFECT_TYPE,
  REWARD_GOODS_TYPE as Kind,
  MAIL_TYPE,
  QUALITY_TYPE,
} from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { drinkPrice, LESSONS, searchPrice, talkPrice } from '@/rules/tavern';
import { GeneralJson } from '@/static_data/GeneralJson';
import type { NpcDialogRow } from '@/static_data/NpcDialogJson';
import { rowsOf } from '../../tables';
import { giftsOfGuest } from '../activity/serverEvent';
import { roll } from '../dice';
import { feature } from '../feature';
import { isMet, strengthen, tellGenerals } from '../general/generals';
import { tellPower } from '../power';
import { isFunctionOpen } from '../supremacy/functions';
import { table } from '../table';
import { now } from '../time';
import { FESTIVAL_GIFTS, type Lesson, tellFestivals } from './tavernFestivals';
import { changeGuest, people, receiveGuests, type TavernGuest } from './tavernGuests';

/** Kinds of goods that hold the points for generals' attributes. */
const POINTS = new Map<EFFECT_TYPE, Kind>([
  [EFFECT_TYPE.LEADER, Kind.LEADERTAVERN],
  [EFFECT_TYPE.ATTACK, Kind.STRENGTHTAVERN],
  [EFFECT_TYPE.MENTAL, Kind.INTELLECTTAVERN],
  [EFFECT_TYPE.MILITARY_STRENGTH, Kind.SOLDIERSTAVERN],
]);

const FULL = CommonConfig.TAVERN_MAX_GOD_VAL;
/** Progress towards a god for each drink and each search. */
const [BY_DRINK, BY_SEARCH] = [10, 15];
/** Progress at which a special general joins; each talk adds to it. */
const WON = 100;
const [LEAST, MOST] = [10, 20];
/**
 * Seconds for which a player counts as present after a request, and after which a guest is
 * replaced.
 */
const [VISIT, STAY] = [300, 25];
/** Progress of a veteran account with the first special generals. */
const VETERAN_WON = [85, 40];
/** One general in this many offers to join. */
const WILLING = 6;

const cities = Object.values(rowsOf<{ ident: number }>('Types', 'TavernCity.0.Type'));
const { json: generalRows } = table(GeneralJson);
const specialGuests = people.getSpeGetGenerals();

/** Best available form of a special general, apart from the last qualities. */
function formOf({ name }: NpcDialogRow): number {
  // Rows of one name are the forms of one general, and `findLast` takes the last of them in table
  // order whose quality is low enough. If there is none, the first form is used, so the name must
  // occur in the general table.
  const forms = Object.values(generalRows).filter((row) => row.name === name);
  const best = forms.findLast(({ qualityType }) => qualityType <= QUALITY_TYPE.QUALITY_5);
  return (best ?? forms[0]).ident;
}

/** Tavern, in which talks with guests bring goods, points for generals, and new generals. */
export default feature((player, { on, send, atLogin, pay, gain }) => {
  const { generals, recruits, goods, today, isVeteran } = player;
  const met = isVeteran ? VETERAN_WON : [];
  const won = new Map(met.map((value, index) => [specialGuests[index].ident, value]));
  let city = 0;
  let immortal = isVeteran ? FULL : 0;
  let guests: TavernGuest[] = [];
  // 0 lies so far back that guests are not changed until the player has opened the tavern; a login
  // sets it back.
  let lookedAt = 0;
  /** Time of the last change of guests. */
  let changedAt = now();
  /** Teacher who has finished, with the lesson for generals. */
  let teacher: { guest: TavernGuest; lesson?: Lesson } | null = null;

  // Names are compared because the forms of one general have different ids; recruits count as well
  // as generals in service.
  const isKnown = (name: string) =>
    [...generals, ...recruits.values()].some((general) => general.name === name);
  const isWon = (row: NpcDialogRow) => won.get(row.ident) === WON || isMet(player, formOf(row));
  const isGodOpen = () => isFunctionOpen(player, SUPREMACY_FUNTION_TYPE.TAVERN_GOD);
  /**
   * Whether a guest can appear: teachers once generals can learn, gods and special generals by the
   * server's stage.
   */
  const mayCome = (row: NpcDialogRow) => {
    if (row.npcType === Type.NORMAL) return true;
    // Festival guests who bring goods may come at once, while those with a lesson wait until the
    // god function is open. A guest of this type needs an entry in FESTIVAL_GIFTS, because his
    // `lesson` is read directly from it.
    if (row.npcType === Type.BACK) return isGodOpen() || !FESTIVAL_GIFTS[row.ident].lesson;
    const isSpecial = specialGuests.includes(row);
    return isGodOpen() && !(isSpecial && isWon(row)) && player.level >= (row.levelLimit ?? 0);
  };
  const receive = (isGodAsked = false) => {
    guests = receiveGuests(player, guests, mayCome, isGodAsked);
  };
  receive();

  const talks = () => today.get('tavern talk');
  const discount = () => player.discountOn(DISCOUNT_TYPE.TAVERN);
  // A price of 0 counts as paid without calling `pay`.
  const payGold = (value: number) => value === 0 || pay({ costType: Kind.GOLD, value });
  const tellCounts = () =>
    send(Protocol.S_2_C_TAVERN_FREE_EXPIRE_TIME, {
      search: today.get('tavern search'),
      drink: today.get('tavern drink'),
    });
  const tellPoints = () =>
    send(Protocol.S_2_C_GENERAL_SOUL_TAVERN_ATTRI, {
      leader: goods.get(Kind.LEADERTAVERN),
      attack: goods.get(Kind.STRENGTHTAVERN),
      mentality: goods.get(Kind.INTELLECTTAVERN),
      soldierNum: goods.get(Kind.SOLDIERSTAVERN),
    });
  atLogin(() => {
    lookedAt = 0;
    tellFestivals(send);
    tellPoints();
    tellCounts();
  });

  // Guests

  const tellAll = () => {
    tellPoints();
    tellCounts();
    send(Protocol.S_2_C_TAVERN_LOAD_TAVERN_INFO, {
      immortal,
      cityId: cities[city].ident,
      talkCounts: talks(),
      immNpcs: specialGuests.map((row) => ({
        npcId: row.ident,
        recruitCount: won.get(row.ident) ?? 0,
        isRecruited: Number(isWon(row)),
      })),
      npcInfos: guests,
    });
  };
  on(Protocol.C_2_S_TAVERN_LOAD_TAVERN_INFO, () => {
    lookedAt = now();
    tellAll();
  });
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    // A player who looked at second 1000 gets new guests up to second 1299, with at least 25
    // seconds between two changes.
    const isThere = now() - lookedAt < VISIT;
    if (!isThere || now() - changedAt < STAY) return;
    changedAt = now();
    guests = changeGuest(guests);
    tellAll();
  });
  on(Protocol.C_2_S_TAVERN_LOOK_FOR_OTHER_CITY, () => {
    // The price depends on today's searches so far, so it is worked out before the count goes up.
    // If it is not paid, the answer below carries the old city and guests.
    if (payGold(searchPrice(today.get('tavern search'), discount()))) {
      today.add('tavern search');
      immortal = Math.min(immortal + BY_SEARCH, FULL);
      // Adding at least 1 and at most one less than the number of cities rules out the present
      // one: with 5 cities, index 3 leads to 4, 0, 1 or 2.
      city = (city + 1 + roll(cities.length - 1)) % cities.length;
      receive();
    }
    tellCounts();
    const cityId = cities[city].ident;
    send(Protocol.S_2_C_TAVERN_LOOK_FOR_OTHER_CITY, { immortal, cityId, npcInfos: guests });
  });
  on(Protocol.C_2_S_TAVERN_INVITE_FOR_DRINK, () => {
    if (payGold(drinkPrice(today.get('tavern drink'), discount()))) {
      today.add('tavern drink');
      immortal = Math.min(immortal + BY_DRINK, FULL);
      receive();
    }
    tellCounts();
    send(Protocol.S_2_C_TAVERN_INVITE_FOR_DRINK, { immortal, npcInfos: guests });
  });
  on(Protocol.C_2_S_TAVERN_REQUEST_IMMORTAL, () => {
    // Drinks and searches cap the progress at FULL, so a test for equality is enough. While the
    // function is closed, full progress is kept rather than spent.
    if (isGodOpen() && immortal === FULL) {
      immortal = 0;
      receive(true);
    }
    send(Protocol.S_2_C_TAVERN_REQUEST_IMMORTAL, { immortal, npcInfos: guests });
  });

  // Talks

  const join = (row: NpcDialogRow) => {
    const generalId = formOf(row);
    gain({ costType: Kind.GENERAL, value: generalId, num: 1 });
    const joined = { res: 1, npcId: row.ident, generalId };
    send(Protocol.S_2_C_GENERAL_EXTRA_TAVERN_GENERAL_STATE, joined);
  };
  const win = (row: NpcDialogRow) => {
    // `roll` stays below its argument, so a talk adds 10 to 20. From 85, a 12 gives 97 and he
    // waits; an 18 gives 103, which is stored as 100 and makes him join.
    const value = (won.get(row.ident) ?? 0) + LEAST + roll(MOST - LEAST + 1);
    won.set(row.ident, Math.min(value, WON));
    if (value >= WON) join(row);
  };
  const teach = (guest: TavernGuest, lessons: readonly Lesson[]) => {
    // The teacher is remembered even without a lesson, because a later goodbye is matched against
    // him. Points of all lessons are credited, but just the first lesson can be passed on by
    // naming a general.
    teacher = { guest, lesson: lessons[0] };
    for (const { effectType, effectValue } of lessons) {
      gain({ costType: POINTS.get(effectType) ?? Kind.EMPTY, value: effectValue });
    }
    tellPoints();
  };
  const listenTo = (guest: TavernGuest) => {
    const { npcId, npcType } = guest;
    // For a guest of type GENERAL the id belongs to the general table, so `row` is meant for the
    // other types.
    const row = people.json[npcId];
    if (npcType === Type.GENERAL) {
      const { name } = generalRows[npcId];
      if (roll(WILLING) === 0 && !isKnown(name)) {
        gain({ costType: Kind.GENERAL, value: npcId, num: 1 });
        player.mailbox.post({
          type: MAIL_TYPE.MAIL_TYPE_SYS,
          title: '慕名来投',
          content: `　　${name}与主公把酒长谈，相见恨晚，愿效犬马之劳，已在军机处“招募”中候命。`,
        });
      }
    } else if (npcType === Type.BACK) {
      const { rewards = [], lesson } = FESTIVAL_GIFTS[npcId];
      gain(...rewards);
      teach(guest, lesson ? [lesson] : []);
    } else if (specialGuests.includes(row)) {
      win(row);
    } else {
      gain(...giftsOfGuest(row.Reward ?? []));
      teach(guest, row.Effect?.[0].Attr ?? []);
    }
  };

  on(Protocol.C_2_S_TAVERN_TALK_WITH_NPC, ({ npcType, id: npcId }) => {
    const isMeant = (guest?: TavernGuest) => guest?.npcId === npcId && guest.npcType === npcType;
    const guest = guests.find(isMeant);
    // A goodbye costs nothing and brings nothing.
    let res = Number(isMeant(teacher?.guest));
    if (guest && payGold(talkPrice(talks(), discount()))) {
      // The guest leaves before he is heard, so one payment brings one talk; a repeated request
      // finds him gone and can at most count as a goodbye.
      res = 1;
      guests.splice(guests.indexOf(guest), 1);
      today.add('tavern talk');
      player.info.tavern_talk_nums = talks();
      player.deeds.add('talk');
      listenTo(guest);
    }
    send(Protocol.S_2_C_TAVERN_TALK_WITH_NPC, { res, talkCounts: talks(), npcType, npcId });
  });

  // Points for the generals

  /**
   * Spends the player's points on a general, up to his limit, and returns the general's new points.
   */
  const give = (generalId: number, type: EFFECT_TYPE, points: number): number => {
    const general = generals.find(({ id }) => id === generalId);
    const lesson = LESSONS.get(type);
    const costType = POINTS.get(type);
    // Points of 0 or less are refused here, before they could reach `pay` as a negative price.
    if (!general || general.mirror_id > 0 || !lesson || !costType || points <= 0) return 0;
    const { taught, rate, step } = lesson;
    const most = general.reincarnation_times * rate + step - 1;
    // It is all or nothing: points beyond the limit are refused whole instead of being cut. `pay`
    // stands last, so a refusal because of the limit costs nothing. With 5 taught, a request for
    // 20 is checked as 25.
    if (general[taught] + points > most || !pay({ costType, value: points })) return 0;
    general[taught] += points;
    strengthen(general, player.level);
    tellGenerals(send, general);
    tellPower(player, send);
    return general[taught];
  };

  on(Protocol.C_2_S_TAVERN_ALLOCATE_POINTS, ({ generalId, npcId, npcType }) => {
    const { guest, lesson } = teacher ?? {};
    const isTeacher = guest?.npcId === npcId && guest.npcType === npcType;
    // Anybody but the last teacher leads to a lesson of 0 points, which `give` refuses.
    const given = isTeacher && lesson ? lesson : { effectType: 0, effectValue: 0 };
    const totalPoints = give(generalId, given.effectType, given.effectValue);
    // Success uses up the lesson; after a refusal it remains, and the player can name another
    // general.
    if (totalPoints > 0) teacher = null;
    const addType = totalPoints > 0 ? given.effectType : 0;
    const talkCounts = talks();
    send(Protocol.S_2_C_TAVERN_ALLOCATE_POINTS, { generalId, addType, totalPoints, talkCounts });
    tellPoints();
  });
  on(Protocol.C_2_S_TAVERN_ATTRI_ADD, ({ generalId, attriType, addNum }) => {
    const isGiven = give(generalId, attriType, addNum) > 0;
    const granted = { attriType, addNum: isGiven ? addNum : 0 };
    send(Protocol.S_2_C_TAVERN_ATTRI_ADD, { generalId, ...granted });
    tellPoints();
  });
});
