import { CommonConfig } from '@/core/config/CommonConfig';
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
/** Those whose killing the army hears of: each brings an order. */
const FAMOUS = ['tiger', 'white_deer'];
const SILVER_FOR_MERIT = 2;
/** So many hunts bring the hunter to the next level. */
const HUNTS_FOR_LEVEL = 8;
/** Milliseconds until dusk ends a hunt that nobody goes on with. */
const DAYLIGHT = 120_000;

const animals = table(HuntingJson);

/** A hunt under way. */
interface Run {
  readonly rate: number;
  /** The animals of which nothing is known yet. */
  readonly herd: number[];
  readonly bag: HuntingAnimalRow[];
  arrows: number;
  readonly dusk: number;
}

/** The hunting ground: the client shoots, and tells of each animal what has become of it. */
export default feature((player, { on, send, pay, gain, atLogin }) => {
  const { today, deeds, generals, isVeteran } = player;
  let hunterId = isVeteran ? player.mainGeneral : 0;
  let run: Run | undefined;

  const hunter = () => generals.find(({ id }) => id === hunterId);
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

  /** Pays for what has been shot. */
  const finish = () => {
    if (!run) return;
    const { bag, rate } = run;
    run = undefined;
    const geste = bag.reduce((sum, row) => sum + meritOf(row, player.level, rate), 0);
    const silverCoin = SILVER_FOR_MERIT * geste;
    const order = rate * bag.filter(({ icon }) => FAMOUS.includes(icon)).length;
    gain(
      { costType: Kind.COIN, value: silverCoin },
      // The client doubles the merit that it is told by itself.
      { costType: Kind.MILITARY, value: geste * timesOf(BUILTIN_TASK_TYPE.DOUBLE_GET) },
      { costType: Kind.ORDERS, value: order },
    );
    deeds.add('hunt');
    if (bag.length > 0) teach();
    send(Protocol.S_2_C_HUNTING_FINISH, { silverCoin, geste, order });
  };

  /** The last animal of which is told ends the hunt. */
  const report = (ident: number, isKilled: boolean) => {
    const place = run?.herd.indexOf(ident) ?? -1;
    const row = animals.getAnimalById(ident);
    if (!run || !row || place < 0) return;
    run.herd.splice(place, 1);
    if (isKilled && row.blood <= run.arrows) {
      run.arrows -= row.blood;
      run.bag.push(row);
    }
    if (run.herd.length === 0) finish();
  };

  // A link that is lost takes the hunt with it.
  atLogin(finish);
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (run && Date.now() > run.dusk) finish();
  });
  on(Protocol.C_2_S_HUNTING_COUNT_INFO, tellCount);
  on(Protocol.C_2_S_HUNTING_ANIMAL_KILL, ({ ident }) => report(ident, true));
  on(Protocol.C_2_S_HUNTING_ANIMAL_GETAWAY, ({ ident }) => report(ident, false));

  // Whoever asks for what cannot be is told how things are.

  on(Protocol.C_2_S_HUNTING_SELECT_HUNTER, ({ generalId }) => {
    if (!generals.some(({ id }) => id === generalId)) return tellCount();
    hunterId = generalId;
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
      arrows: CommonConfig.HUNTING_TOTAL_ARROW,
      dusk: Date.now() + DAYLIGHT,
    };
    send(Protocol.S_2_C_HUNTING_START, { huntingRate: run.rate, animalIds });
  });
});
