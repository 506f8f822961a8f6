/** What a multiple of the login reward asks for. */
export class VipLimitData {
  constructor(
    public rate: number,
    public vipCost: number,
    public vipLv: number,
  ) {}
}
