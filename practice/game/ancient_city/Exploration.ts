import { LAST_FLOOR } from '@/rules/ancientCity';
import type {
  AncientCityRow,
  AncientLayerRow,
  AncientTroopRow,
} from '@/static_data/AncientCityJson';
import type { RewardRow } from '@/static_data/RewardRow';
import { draw, drawByWeight, roll } from '../dice';
import type { Player } from '../Player';

/** Whom or what a player meets on a floor. A troop bars the way to the next one. */
export type Meeting = 'treasure' | 'player' | 'jadeMerchant' | 'goldMerchant' | 'troop';

/** What may come before the troop; often it is nothing. */
const SIGHTS: readonly { weight: number; meeting?: Meeting }[] = [
  { weight: 30 },
  { weight: 25, meeting: 'treasure' },
  { weight: 20, meeting: 'player' },
  { weight: 15, meeting: 'jadeMerchant' },
  { weight: 10, meeting: 'goldMerchant' },
];
/** In how many of a hundred cases there is a secret room behind the last floor. */
const SECRET = 60;
/** How much more a troop guards for each degree of its difficulty. */
const DARING = 0.1;

const isMerchant = (meeting?: Meeting) => meeting === 'jadeMerchant' || meeting === 'goldMerchant';

const scale = (reward: RewardRow, rate: number): RewardRow =>
  reward.num
    ? { ...reward, num: Math.round(reward.num * rate) }
    : { ...reward, value: Math.round(reward.value * rate) };

/** A player's way through an ancient city, until he is out of it. */
export class Exploration {
  floor = 0;
  /** What he stands before. */
  present?: Meeting;
  /** The troop's place in the floor's table. */
  troopAt = 0;
  rival?: Player;
  /** The troop has beaten him. */
  isBeaten = false;
  /** He stands before the final reward, beside which there may be a way deeper. */
  isThrough = false;
  room: 'none' | 'found' | 'open' = 'none';
  /** A lost link may have taken what he was told last. */
  isInterrupted = false;
  detours = 0;
  rematches = 0;
  /** Of the final reward. */
  rate = 1;
  /** What attack and defence have gained, in percent. */
  readonly inspired = [0, 0];
  /** Pieces that merchants have sold, by the merchant and the good. */
  readonly sold = new Map<string, number>();
  /** His as soon as he is out. */
  readonly found: RewardRow[] = [];
  private _ahead: Meeting[] = [];

  constructor(
    readonly city: AncientCityRow,
    /** His men go alone, past all who would only hold them up. */
    readonly isSwept = false,
  ) {}

  get layer(): AncientLayerRow {
    return this.city.Layer[this.floor - 1];
  }

  get troop(): AncientTroopRow {
    return this.layer.Troop[this.troopAt];
  }

  goDown(mayTrade: boolean): void {
    this.floor++;
    this.present = undefined;
    this.isBeaten = false;
    this.isThrough = false;
    this.room = 'none';
    this.troopAt = roll(this.layer.Troop.length);
    const [{ meeting }] = drawByWeight(SIGHTS);
    const isHere = this.isSwept ? meeting === 'treasure' : mayTrade || !isMerchant(meeting);
    this._ahead = meeting && isHere ? [meeting, 'troop'] : ['troop'];
  }

  get hasMerchantAhead(): boolean {
    return this._ahead.some(isMerchant);
  }

  goOn(): Meeting | undefined {
    this.present = this._ahead.shift();
    return this.present;
  }

  /** He stands again before what he has not dealt with yet. */
  stepBack(): void {
    if (this.present) this._ahead.unshift(this.present);
    this.present = undefined;
    this.isInterrupted = false;
  }

  /** What the present troop guards. */
  get spoils(): RewardRow[] {
    return this.layer.Reward.map((row) => scale(row, 1 + DARING * this.troop.difficulty));
  }

  drawTreasure(): RewardRow[] {
    return draw(this.city.Treasure, 1);
  }

  find(rewards: readonly RewardRow[]): void {
    for (const reward of rewards) {
      const same = this.found.find(
        ({ costType, value, num }) =>
          costType === reward.costType && (reward.num ? value === reward.value : !num),
      );
      if (!same) this.found.push({ ...reward });
      else if (same.num) same.num += reward.num ?? 0;
      else same.value += reward.value;
    }
  }

  /** The troop no longer bars the way. */
  passTroop(): void {
    this.present = undefined;
    this.isBeaten = false;
    this.isThrough = this.floor >= LAST_FLOOR;
    const canBeDeeper = this.floor === LAST_FLOOR && this.city.Layer.length > LAST_FLOOR;
    this.room = canBeDeeper && roll(100) < SECRET ? 'found' : 'none';
  }

  /** All that he carries home. */
  get haul(): RewardRow[] {
    return this.found.map((reward) => scale(reward, this.isThrough ? this.rate : 1));
  }
}
