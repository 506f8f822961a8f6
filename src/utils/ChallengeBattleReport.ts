import { loadReport } from './loadReport';
import {
  char,
  holderOf,
  int,
  list,
  readWhole,
  record,
  short,
  text,
  type ValueOf,
} from './reportForms';

/** Blows of a duel. */
export enum BattleChallengeAction {
  AT_CI = 1,
  AT_TIAO = 2,
  AT_PI = 3,
  AT_BISHA = 4,
  AT_MIAOSHA = 5,
}

const duelist = record({
  playerName: text,
  playerLevel: short,
  generalId: short, // 0 for none
  generalName: text,
  generalLevel: short,
  hurt: int,
  bloodFlow: int,
});

/** A duel report from its first byte to its last. */
export const duelReport = record({
  version: short,
  offense: duelist,
  defence: duelist,
  rounds: list(record({ action: char, hurt: int })), // the two strike in turn, the offence first
  result: char, // `BattleResultEnum`, for the offence
});

export type DuelReport = ValueOf<typeof duelReport>;

/** Duelist with his losses of health. */
export class Duelist extends holderOf<DuelReport['offense']>() {
  offBlood = 0;

  get blood(): number {
    return this.bloodFlow - this.offBlood;
  }
}

/** A duel of two generals, blow by blow. */
export class BattleChallengeReport {
  static load(path: string, callback: (report?: BattleChallengeReport) => void): void {
    loadReport(path, (bytes) => new BattleChallengeReport(bytes)).then(callback);
  }

  readonly offense: Duelist;
  readonly defence: Duelist;
  readonly rounds: DuelReport['rounds'];
  readonly result: number;

  /** Throws when the bytes are no report. */
  constructor(bytes: Uint8Array<ArrayBuffer>) {
    const { offense, defence, rounds, result } = readWhole(duelReport, bytes);
    this.offense = new Duelist(offense);
    this.defence = new Duelist(defence);
    this.rounds = rounds;
    this.result = result;
  }
}
