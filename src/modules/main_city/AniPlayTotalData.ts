/** A clip, and how many times in a row it is played. */
export interface AniPlayData {
  times: number;
  aniFile: string;
}

/** Clips that are played in turn, for ever. */
export class AniPlayTotalData {
  curIdx = 0;
  /** The present clip; its `times` count the plays that have ended. */
  curAni: AniPlayData;

  constructor(readonly anis: readonly AniPlayData[]) {
    this.curAni = { times: 0, aniFile: anis[0].aniFile };
  }

  /** A play has ended: gives the clip of the next one. */
  next(): string {
    this.curAni.times++;
    if (this.curAni.times >= this.anis[this.curIdx].times) {
      this.curIdx = (this.curIdx + 1) % this.anis.length;
      this.curAni = { times: 0, aniFile: this.anis[this.curIdx].aniFile };
    }
    return this.curAni.aniFile;
  }
}
