import { BorrowArrowBackStatus as Status } from '@/core/enum/BorrowArrowEnum';
import { boatLevel, FOGS, FULL_LOAD } from '@/rules/borrowArrow';
import { CheatingBoatLevelJson } from '@/static_data/CheatingBoatLevelJson';
import { draw } from '../dice';
import { table } from '../table';

const levels = table(CheatingBoatLevelJson);

/** What a full boat brings more, and what is left of the load of one that has tipped over. */
const FULL_BONUS = 1.2;
const KEPT = 0.5;
const ARROWS_PER_MERIT = 100;
const ARROWS_PER_EXP = 500;
/** A veteran has borrowed arrows before. */
const PRACTISED = 3420;

/** How a boat has come home. */
export interface Homecoming {
  readonly status: Status;
  readonly merit: number;
}

/** A player's boat of straw, and what waits for it in the fog. It gets better from one event to the next. */
export class Boat {
  exp: number;
  /** Which of the `FOGS` each bank is until the next voyage. */
  banks: readonly number[] = shuffled();

  constructor(isVeteran: boolean) {
    this.exp = isVeteran ? PRACTISED : 0;
  }

  /** The enemy shoots at it in a bank of fog. The more wind there is, the more arrows arrive, up to twice as many. */
  fetch(bank: number): number {
    const wind = 1 + Math.random() ** 3;
    return Math.round(FOGS[this.banks[bank]] * wind);
  }

  /** The bank from which it will hardly come back tipped over. */
  get bestBank(): number {
    const fitting = FOGS.findLastIndex((arrows) => arrows <= this._load);
    return this.banks.indexOf(Math.max(0, fitting));
  }

  bringHome(arrows: number): Homecoming {
    const load = this._load;
    const isFull = arrows >= load * FULL_LOAD;
    const status = arrows > load ? Status.OVERLOAD : isFull ? Status.FULL : Status.NORMAL;
    const kept = status === Status.OVERLOAD ? load * KEPT : arrows;
    const bonus = status === Status.FULL ? FULL_BONUS : 1;
    this.exp += Math.floor(kept / ARROWS_PER_EXP);
    this.banks = shuffled();
    return { status, merit: Math.floor((kept * bonus) / ARROWS_PER_MERIT) };
  }

  private get _load(): number {
    return levels.getArrowByLevel(boatLevel(levels.getLevelExps(), this.exp));
  }
}

const shuffled = () =>
  draw(
    FOGS.map((_, fog) => fog),
    FOGS.length,
  );
