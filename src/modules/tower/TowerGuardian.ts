/*
 * Draws a floor's guardian from his table row: the standing figure, the name written downwards,
 * his words and the item for the first defeat. Each call of show refreshes the item, but figure,
 * name and speech are replaced only if the general has a row and differs from the one last shown.
 * A new general then fades in while he rises to his place.
 */
import { ItemCell } from '@/core/common/ItemCell';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Component, Label, Node, ref, stopTweens, tween } from '@/engine';
import { StandingGeneral } from '@/modules/general/insight/StandingGeneral';
import { Speech } from '@/modules/levy/Speech';
import { getCostInfo } from '@/static_data/costInfo';
import { pictureName, picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import type { TowerGuardRow } from '@/static_data/TowerFloor';
import { KitSprite } from '@/theme';
import { getText } from '@/utils/getText';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { downwards } from './downwards';

/** The way of a guard who comes up the stairs. */
const RISE = 30;

/** Seconds to read what he says. */
const WORDS = 7;

/** The one who waits for the player on a floor's terrace. */
export class TowerGuardian extends Component {
  private _figure = ref(Node, 'figure');
  private _name = ref(Label, 'plate/name');
  private _treasure = ref(ItemCell, 'treasure');
  private _speech = ref(Speech, 'speech');

  /**
   * General shown last, so that a repeated call for him neither repeats the speech nor restarts
   * his entrance.
   */
  private _generalId = 0;

  /** Shows the guardian, who speaks once, with the item for his first defeat. */
  show({ generalId, itemId = 0 }: TowerGuardRow): void {
    // Stands before the early return, because the item may change while the general stays the
    // same.
    this._showTreasure(itemId);
    const row = StaticData.instance.general.getItemById(generalId);
    if (!row || generalId === this._generalId) {
      return;
    }
    this._generalId = generalId;
    const head = picturePath(row.icon);
    this._figure.getComponent(StandingGeneral)?.show(head);
    this._name.text = downwards(row.name);
    this._speech.say(getText(`tower.say.${pictureName(head)}`), WORDS);
    const { node } = this;
    // A tween left from the former guardian would go on changing opacity and y against the new
    // one.
    stopTweens(this._figure);
    this._figure.opacity = 0;
    this._figure.y = -RISE;
    node.active = true;
    tween(this._figure).to(0.35, { opacity: 255, y: 0 }).start();
  }

  private _showTreasure(itemId: number): void {
    const { node } = this._treasure;
    const row = StaticData.instance.equipment.getItemById(itemId);
    const ground = node.find('quality')?.getComponent(KitSprite);
    // Without a row the whole cell is hidden, and what it held before stays in it unseen.
    node.active = row !== null;
    if (row && ground) {
      this._treasure.itemId = itemId;
      ground.part = `ui/kit/cells/${row.qualityType}`;
      const info = getCostInfo(REWARD_GOODS_TYPE.EQUIPMENT, itemId);
      StaticDataUtil.registTipsByCostInfo(info, node);
    }
  }
}
