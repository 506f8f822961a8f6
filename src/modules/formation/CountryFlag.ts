import { Account } from '@/cache/account/Account';
import { Component, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';

/** The flag of the player's country beside the drill ground. */
export class CountryFlag extends Component {
  override onLoad(): void {
    const sprite = this.getComponent(Sprite);
    if (sprite) {
      const { countryId } = Account.get().role;
      showAsyncImage(sprite, `ui/scenes/formation/flag/${countryId}`);
    }
  }
}
