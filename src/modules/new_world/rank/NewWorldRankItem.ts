import { UIItem } from '@/core/common/UIItem';
import { Label, type Node, optionalRef, ref } from '@/engine';
import { INK, KitSprite } from '@/theme';

/** Text colours on the first three medals. */
const PLACE_INKS = [0xfeff6c, 0xf1ffff, 0x77e7fe];
/** Offset from the middle of a medal to the middle of its disc. */
const DISC_Y = -6;

export interface Ranked {
  rank: number | string;
  country_id: number;
  integral: number;
  legion_name: string;
  /** Name of a player; missing for a legion. */
  name?: string;
}

/** Row in a ranking of the war. */
export class NewWorldRankItem extends UIItem {
  private _place = ref(Label, 'lb_num');
  private _player = optionalRef(Label, 'lb_own_name');
  private _legion = ref(Label, 'lb_legion_name');
  private _score = ref(Label, 'lb_score');

  private _country: Node | null = null;

  show({ rank, country_id, integral, legion_name, name = '' }: Ranked): void {
    this._place.text = rank;
    this._legion.text = legion_name;
    this._score.text = integral;
    if (this._player) {
      this._player.text = name;
    }
    if (this._country) {
      this._country.active = false;
    }
    this._country = this.node.find(`ui_d_${country_id}`);
    if (this._country) {
      this._country.active = true;
    }
  }

  /** Shows the medal for one of the first three ranks, from 0. */
  honour(index: number): void {
    const medal = this.node.find(`ui_d_63_${index + 1}`);
    if (medal) {
      medal.active = true;
      this._place.node.color = PLACE_INKS[index];
      this._place.node.y = DISC_Y;
    }
  }

  /** The player's own place among the others. */
  markAsOwn(): void {
    const ground = this.node.getComponent(KitSprite);
    if (ground) {
      ground.part = 'ui/kit/listRowOwn';
    }
  }

  /** Makes the name tappable; it turns gold while pressed. */
  onName(call: () => void): void {
    const name = this._player?.node;
    const colour = (color: number) => () => {
      if (name) {
        name.color = color;
      }
    };
    name?.on('touch-start', colour(INK.gold));
    name?.on('touch-cancel', colour(INK.cream));
    name?.on('touch-end', colour(INK.cream));
    name?.on('touch-end', call);
  }
}
