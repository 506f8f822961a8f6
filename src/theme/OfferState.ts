import { Component } from '@/engine';

/** State of an offer: not yet available, available, or taken. */
export type Offering = 'waiting' | 'ready' | 'got';

const STATES: readonly string[] = ['waiting', 'ready', 'got'] satisfies Offering[];
const GONE = 110;

/**
 * Dresses an offer for its state: of the nodes "waiting", "ready" and "got" only those of its state are seen, and the
 * goods in "goods" fade once they are taken.
 */
export class OfferState extends Component {
  private _state: Offering = 'waiting';

  get state(): Offering {
    return this._state;
  }
  set state(state: Offering) {
    this._state = state;
    this._dress();
  }

  override onLoad(): void {
    this._dress();
  }

  override copyFrom(other: OfferState): void {
    this.state = other._state;
  }

  private _dress(): void {
    for (const child of this.node.children.filter(({ name }) => STATES.includes(name))) {
      child.active = child.name === this._state;
    }
    const goods = this.node.find('goods');
    if (goods) {
      goods.opacity = this._state === 'got' ? GONE : 255;
    }
  }
}
