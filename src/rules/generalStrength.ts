/** Attributes that make up a general's strength. */
export interface Attributes {
  readonly leader: number;
  readonly attack: number;
  readonly mental: number;
  readonly max_soldiers: number;
}

/** Fight power that a general has by himself, without equipment and bonuses. */
export const strengthOf = ({ leader, attack, mental, max_soldiers }: Attributes): number =>
  10 * (leader + attack + mental) + max_soldiers / 10;
