import { HUNTING_GAME_TYPE } from '@/core/enum/HuntingEnum';
import { BUILTIN_TASK_TYPE, REWARD_GOODS_TYPE as Kind, MAX_LIMIT } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { experienceForLevel } from '@/rules/battleExperience';
import { HUNTS_A_DAY, mayHunt, meritOf, priceOfHunt } from '@/rules/hunting';
import { type HuntingAnimalRow, HuntingJson } from '@/static_data/HuntingJson';
import { timesOf } from '../activity/serverEvent';
import { feature } from '../feature';
import { learn, tellGenerals } from '../general/generals';
import { tellPower } from '../power';
import { table, typeValue } from '../table';
import { driveHerd, RATES } from './herds';
import { hunterOf } from './hunterOf';

const HUNTS = 'hunts';
/** Animals that bring a military order each. */
const ORDER_ANIMALS = ['tiger', 'white_deer'];
const SILVER_FOR_MERIT = 2;
/** Number of hunts between two hunting levels. */
const HUNTS_FOR_LEVEL = 8;
/** Milliseconds after which an abandoned hunt ends. */
const HUNT_TIMEOUT = 120_000;

const animals = table(HuntingJson);

/** A running hunt. */
interface Run {
  readonly rate: number;
  /** Animals that the client has not reported yet. */
  readonly herd: number[];
  readonly bag: HuntingAnimalRow[];
  readonly endsAt: number;
}

/** Hunting ground. The client plays the hunt and reports the end of each animal. */
export default feature((player, { on, send, pay, gain, atLogin }) => {
  const { today, deeds, generals, isVeteran } = player;
  const find = (wanted: number) => generals.find(({ id }) => id === wanted);
  /** The record, which stays the same when he gains insight. */
  let chosen = isVeteran ? find(player.mainGeneral) : undefined;
  let run: Run | undefined;

  const hunter = () => generals.find((general) => general === chosen);
  const huntsLeft = () => HUNTS_A_DAY - today.get(HUNTS);
  const tellCount = () =>
    send(Protocol.S_2_C_HUNTING_COUNT_INFO, {
      leftCount: huntsLeft(),
      generalId: hunter()?.id ?? 0,
    });

  const teach = () => {
    const general = hunter();
    if (!general) return;
    const { level, current_exp } = general;
    const rate = typeValue('MaxLimit', MAX_LIMIT.GENERAL_UP_EXP_RATE);
    const lesson = Math.ceil(experienceForLevel(level, rate) / HUNTS_FOR_LEVEL);
    learn(player.level, general, lesson);
    const hasLearnt = general.level > level || general.current_exp > current_exp;
    send(Protocol.S_2_C_HUNTING_EXP, { generalId: general.id, exp: hasLearnt ? lesson : 0 });
    tellGenerals(send, general);
    tellPower(player, send);
  };

  /** Ends the hunt and pays for the killed animals. */
  const finish = () => {
    if (!run) return;
    const { bag, rate } = run;
    run = undefined;
    const geste = bag.reduce((sum, row) => sum + meritOf(row, player.level, rate), 0);
    const silverCoin = SILVER_FOR_MERIT * geste;
    const order = rate * bag.filter(({ icon }) => ORDER_ANIMALS.includes(icon)).length;
    gain(
      { costType: Kind.COIN, value: silverCoin },
      // The client itself doubles the merit that it is told.
      { costType: Kind.MILITARY, value: geste * timesOf(BUILTIN_TASK_TYPE.DOUBLE_GET) },
      { costType: Kind.ORDERS, value: order },
    );
    deeds.add('hunt');
    if (bag.length > 0) teach();
    send(Protocol.S_2_C_HUNTING_FINISH, { silverCoin, geste, order });
  };

  /** Takes the report about an animal; the last one ends the hunt. */
  const report = (ident: number, isKilled: boolean) => {
    const place = run?.herd.indexOf(ident) ?? -1;
    const row = animals.getAnimalById(ident);
    if (!run || !row || place < 0) return;
    run.herd.splice(place, 1);
    if (isKilled) run.bag.push(row);
    if (run.herd.length === 0) finish();
  };

  // A new login ends the hunt of a lost link.
  atLogin(finish);
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (run && Date.now() > run.endsAt) finish();
  });
  on(Protocol.C_2_S_HUNTING_COUNT_INFO, tellCount);
  on(Protocol.C_2_S_HUNTING_ANIMAL_KILL, ({ ident }) => report(ident, true));
  on(Protocol.C_2_S_HUNTING_ANIMAL_GETAWAY, ({ ident }) => report(ident, false));

  // A refused request is answered with the present state.

  on(Protocol.C_2_S_HUNTING_SELECT_HUNTER, ({ generalId }) => {
    const wanted = find(generalId);
    if (!wanted) return tellCount();
    chosen = wanted;
    send(Protocol.S_2_C_HUNTING_SELECT_HUNTER, { generalId });
  });

  on(Protocol.C_2_S_HUNTING_START, ({ huntingType }) => {
    const kind: HUNTING_GAME_TYPE = huntingType;
    const lord = hunterOf(player);
    const value = priceOfHunt(kind, lord);
    const isKnown = HUNTING_GAME_TYPE[kind] !== undefined;
    const isPaid = () => value === 0 || pay({ costType: Kind.GOLD, value });
    if (!isKnown || huntsLeft() <= 0 || !mayHunt(kind, lord) || !isPaid()) return tellCount();
    finish();
    today.add(HUNTS);
    const animalIds = driveHerd(kind);
    run = {
      rate: RATES[kind],
      herd: [...animalIds],
      bag: [],
      endsAt: Date.now() + HUNT_TIMEOUT,
    };
    send(Protocol.S_2_C_HUNTING_START, { huntingRate: run.rate, animalIds });
  });
});
