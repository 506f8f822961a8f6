import { LAST_FLOOR } from '@/rules/ancientCity';
import type {
  AncientCityRow,
  AncientLayerRow,
  AncientTroopRow,
} from '@/static_data/AncientCityJson';
import type { RewardRow } from '@/static_data/RewardRow';
import { draw, drawByWeight, roll } from '../dice';
import type { Player } from '../Player';

/** Encounters on a floor; a troop has to be beaten before the next one. */
export type Meeting = 'treasure' | 'player' | 'jadeMerchant' | 'goldMerchant' | 'troop';

/** Weights of the encounters before the troop; often there is none. */
const SIGHTS: readonly { weight: number; meeting?: Meeting }[] = [
  { weight: 30 },
  { weight: 25, meeting: 'treasure' },
  { weight: 20, meeting: 'player' },
  { weight: 15, meeting: 'jadeMerchant' },
  { weight: 10, meeting: 'goldMerchant' },
];
/** Probability in percent of a secret room behind the last floor. */
const SECRET = 60;
/** Additional spoils of a troop for each degree of its difficulty. */
const DARING = 0.1;

const isMerchant = (meeting?: Meeting) => meeting === 'jadeMerchant' || meeting === 'goldMerchant';

const scale = (reward: RewardRow, rate: number): RewardRow =>
  reward.num
    ? { ...reward, num: Math.round(reward.num * rate) }
    : { ...reward, value: Math.round(reward.value * rate) };

/** A player's exploration of an ancient city. */
export class Exploration {
  floor = 0;
  /** Present encounter. */
  present?: Meeting;
  /** Index of the troop in the floor's table. */
  troopAt = 0;
  rival?: Player;
  /** Whether the player has lost against the troop. */
  isBeaten = false;
  /** Whether the final reward is reached; a way further down may be beside it. */
  isThrough = false;
  room: 'none' | 'found' | 'open' = 'none';
  /** Whether the link was lost, so that the last message has to be repeated. */
  isInterrupted = false;
  detours = 0;
  rematches = 0;
  /** Multiplier of the final reward. */
  rate = 1;
  /** Bonuses of attack and defence in percent. */
  readonly inspired = [0, 0];
  /** Number of goods sold, by merchant and item. */
  readonly sold = new Map<string, number>();
  /** Spoils that the player gets when he leaves. */
  readonly found: RewardRow[] = [];
  private _ahead: Meeting[] = [];

  constructor(
    readonly city: AncientCityRow,
    /** Whether the exploration is automatic, without encounters other than treasures. */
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

  /** Restores the last unfinished encounter. */
  stepBack(): void {
    if (this.present) this._ahead.unshift(this.present);
    this.present = undefined;
    this.isInterrupted = false;
  }

  /** Spoils of the present troop. */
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

  /** Marks the troop as beaten. */
  passTroop(): void {
    this.present = undefined;
    this.isBeaten = false;
    this.isThrough = this.floor >= LAST_FLOOR;
    const canBeDeeper = this.floor === LAST_FLOOR && this.city.Layer.length > LAST_FLOOR;
    this.room = canBeDeeper && roll(100) < SECRET ? 'found' : 'none';
  }

  /** All goods that the player takes home. */
  get haul(): RewardRow[] {
    return this.found.map((reward) => scale(reward, this.isThrough ? this.rate : 1));
  }
}
