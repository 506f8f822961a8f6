/*
 * Fills one entry in a list of cards and reports when the player picks it. The entry's index is
 * weighed against the number of cards already recruited: a lower index is won, an equal one is
 * next, a higher one is still to come. A tap on an unselected entry lights its border and emits an
 * event that carries the entry itself, so a listener can read the public card from it.
 */
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite, setGrey, withCommas } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import type { GeneralCardRow } from '@/static_data/GeneralCard';
import { picturePath } from '@/static_data/picturePath';
import { INK, KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { giftOf } from './cardGift';

const TOO_DEAR = INK.loss;

/** A card of the trials tower: whom it gives, and what he asks. */
export class TowerGeneralChooseItem extends UIItem {
  card!: GeneralCardRow;

  private _border = ref(Node, 'border');
  private _achieveIcon = ref(Node, 'achieve_icon');
  private _achieveBg = ref(Node, 'achieve_bg');
  private _notAchieveBg = ref(Node, 'not_achieve_bg');
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _name = ref(Label, 'name');
  private _soul = ref(Label, 'soul');
  private _layer = ref(Label, 'layer');

  initItem(
    card: GeneralCardRow,
    index: number,
    recruited: number,
    { soul }: Answers['S_2_C_LOAD_TOWER_RECRUIT_INFO'],
  ): void {
    this.card = card;
    this.node.name = String(index);
    this.setStatus(index < recruited);
    const gift = giftOf(card);
    if (gift) {
      this._name.text = gift.name;
      this._name.node.color = QUALITY_INK[gift.qualityType];
      this._quality.part = `ui/kit/cells/${gift.qualityType}`;
      showAsyncImage(this._icon, picturePath(gift.icon));
    }
    this._soul.text = withCommas(card.needSoul) + getText('tower.generalChoose.soul');
    // Just the next card is measured against the player's souls. With recruited 1, soul 299 and
    // needSoul 300, the entry at index 1 is inked as too dear, while index 2 is left alone
    // whatever it costs.
    if (index === recruited && soul < card.needSoul) {
      this._soul.node.color = TOO_DEAR;
    }
    this._layer.text = getText('tower.str1') + card.preLayerId + getText('tower.str2');
  }

  setSelect(isSelected: boolean): void {
    this._border.active = isSelected;
    // Deselecting is silent, so clearing the old border brings no second selection event.
    if (isSelected) {
      EventCenter.instance.emit(EventEnum.TOWER_GENERAL_ITEM_SELECT, { select_node: this });
    }
  }

  setStatus(isRecruited: boolean): void {
    this._achieveIcon.active = isRecruited;
    this._achieveBg.active = isRecruited;
    this._notAchieveBg.active = !isRecruited;
    setGrey(this._icon.node, !isRecruited, false);
  }

  onTap(): void {
    // The border doubles as the selected flag, so tapping the same entry again emits nothing.
    if (!this._border.active) {
      this.setSelect(true);
    }
  }
}
