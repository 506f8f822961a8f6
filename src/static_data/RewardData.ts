/** A row of the daily login reward. */
export class RewardData {
  constructor(
    public costType: number,
    public value: number,
    /** 1: the amount counts for each level of the player. Of a kind that names things it is the thing. */
    public level: number,
  ) {}
}
