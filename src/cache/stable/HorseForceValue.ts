/** Bonuses of all horses for the fight power, in four totals. */
export class HorseForceValue {
  horse_general_attr = 0;
  horse_eq_attr = 0;
  horse_ext_attr = 0;
  horse_rate_attr = 0;

  compareValue(other: unknown): boolean {
    return (
      other instanceof HorseForceValue &&
      other.horse_general_attr === this.horse_general_attr &&
      other.horse_eq_attr === this.horse_eq_attr &&
      other.horse_ext_attr === this.horse_ext_attr &&
      other.horse_rate_attr === this.horse_rate_attr
    );
  }
}
