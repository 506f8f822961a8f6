import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { cloneNode, Label, Node, ref, Sprite } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import type { RewardRow } from '@/static_data/RewardRow';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { prizeText } from './prizeText';

/** Possible prize in a jar, which shows its name while a finger rests on it. */
export class JarPrize extends UIItem {
  private _ground = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _num = ref(Label, 'num');
  private _getIcon = ref(Node, 'get_icon');
  private _geted = ref(Node, 'geted');
  private _tips = ref(Node);
  private _name = ref(Label, 'tips/label');

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-start', () => this._showTips(true), this);
    this.node.on('touch-end', () => this._showTips(false), this);
    this.node.on('touch-cancel', () => this._showTips(false), this);
  }

  /** Amounts for which there is no picture look like any of their kind. */
  show({ costType, value }: RewardRow, quality: number): void {
    const { icon, num } = getCostInfo(costType, value);
    this.node.name = String(costType);
    this._ground.part = `ui/kit/cells/${quality}`;
    this._num.text = inShort(num);
    this._name.text = prizeText(costType, value);
    const picture = `${VexaPath.ITEMS_UI}hittank/${costType}_${value}`;
    showAsyncImage(this._icon, picture, undefined, () => {
      if (this.isValid) {
        showAsyncImage(this._icon, icon);
      }
    });
  }

  set isWon(isWon: boolean) {
    this._getIcon.active = isWon;
    this._geted.active = isWon;
  }

  /** The bare thing, as it comes out of a jar. */
  copyIcon(): Node {
    return cloneNode(this._icon.node);
  }

  private _showTips(isShown: boolean): void {
    this._tips.active = isShown;
    this.node.zIndex = Number(isShown);
  }
}
