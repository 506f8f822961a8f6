import { Account } from '@/cache/account/Account';
import { Component, clock, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';

const SWAY_MS = 2400;
const SWAY_DEGREES = 1.5;

/** The flag of the player's country beside the drill ground. */
export class CountryFlag extends Component {
  override onLoad(): void {
    const sprite = this.getComponent(Sprite);
    if (sprite) {
      const { countryId } = Account.get().role;
      showAsyncImage(sprite, `ui/scenes/formation/flag/${countryId}`);
    }
  }

  override update(): void {
    const phase = clock.now / SWAY_MS + this.node.x;
    this.node.angle = SWAY_DEGREES * Math.sin(phase * 2 * Math.PI);
  }
}
