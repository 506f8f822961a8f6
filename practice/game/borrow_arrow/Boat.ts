import { BorrowArrowBackStatus as Status } from '@/core/enum/BorrowArrowEnum';
import { boatLevel, FOGS, FULL_LOAD } from '@/rules/borrowArrow';
import { CheatingBoatLevelJson } from '@/static_data/CheatingBoatLevelJson';
import { draw } from '../dice';
import { table } from '../table';

const levels = table(CheatingBoatLevelJson);

/** Factors of the load of a full boat and of a capsized one. */
const FULL_BONUS = 1.2;
const KEPT = 0.5;
const ARROWS_PER_MERIT = 100;
const ARROWS_PER_EXP = 500;
/** Initial load of a veteran account. */
const VETERAN_LOAD = 3420;

/** Result of a voyage. */
export interface Homecoming {
  readonly status: Status;
  readonly merit: number;
}

/** Boat of a player, whose level outlasts an event, with the banks of fog for the next voyage. */
export class Boat {
  exp: number;
  /** Kind of fog at each bank, an index of `FOGS`. */
  banks: readonly number[] = shuffled();

  constructor(isVeteran: boolean) {
    this.exp = isVeteran ? VETERAN_LOAD : 0;
  }

  /** Collects arrows at a bank. Wind increases them up to the double. */
  fetch(bank: number): number {
    const wind = 1 + Math.random() ** 3;
    return Math.round(FOGS[this.banks[bank]] * wind);
  }

  /** Bank with the smallest risk of capsizing. */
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
