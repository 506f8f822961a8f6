/** Conditions for a multiple of the login reward. */
export class VipLimitData {
  constructor(
    public rate: number,
    public vipCost: number,
    public vipLv: number,
  ) {}
}
