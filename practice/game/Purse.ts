import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { MaterialJson } from '@/static_data/MaterialJson';
import type { RewardRow } from '@/static_data/RewardRow';
import type { PracticeLink } from '../link/PracticeLink';
import { messageOf } from './messages';
import type { Player } from './Player';
import { table } from './table';

const materials = table(MaterialJson);

/** Handler for goods that are more than a count, such as generals. */
type Taker = (thing: number, count: number) => void;

/** Payments and gains of a player, with the messages about his new amounts. */
export class Purse {
  private readonly _takers = new Map<Kind, Taker>();

  constructor(
    private readonly _player: Player,
    private readonly _send: PracticeLink['send'],
  ) {}

  /** Takes all costs, or nothing if one of them cannot be paid. */
  pay(...costs: RewardRow[]): boolean {
    const { goods } = this._player;
    const amounts = costs.map((row) => this._read(row));
    if (amounts.some(({ kind, thing, count }) => goods.get(kind, thing) < count)) return false;
    for (const { kind, thing, count } of amounts) goods.add(kind, -count, thing);
    for (const { kind, count } of amounts) {
      if (kind === Kind.GOLD) this._player.deeds.add('spend', count);
    }
    this._tell(amounts);
    return true;
  }

  gain(...rewards: RewardRow[]): void {
    const amounts = rewards.map((row) => this._read(row));
    const counted = amounts.filter(({ kind }) => !this._takers.has(kind));
    for (const { kind, thing, count } of counted) this._player.goods.add(kind, count, thing);
    this._tell(counted);
    for (const { costType, value, num } of rewards) this._takers.get(costType)?.(value, num || 1);
  }

  onGain(kind: Kind, taker: Taker): void {
    this._takers.set(kind, taker);
  }

  /** Reads a reward: with `num` its value is an item, without it an amount. */
  private _read({ costType, value, num, multiplyLv }: RewardRow) {
    const count = (num || value) * (multiplyLv ? this._player.level : 1);
    if (!num) return { kind: costType, thing: 0, count };
    // Tables name materials by their purpose, but all are stored as one kind.
    const isMaterial = materials.getItemById(value)?.type === costType;
    return { kind: isMaterial ? Kind.MATERIAL : costType, thing: value, count };
  }

  private _tell(amounts: { kind: Kind }[]): void {
    const messages = new Set(amounts.map(({ kind }) => messageOf(kind)));
    for (const tell of messages) tell(this._player, this._send);
  }
}
