/*
 * Shows one food of insight as a button and turns a tap into a request to feed the general or to
 * take the food back. The owning view hands in the amounts through `init`, and a tap judges by
 * them. Nothing is changed here when a request goes out; the view hears the answer and calls
 * `init` again.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { QUALITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { InsightFood } from '@/static_data/InsightConfig';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';

const FULL = 'general/c496_1';
/** Great generals eat only at the table of lords of this level. */
const LEVEL_FOR_GREAT = 230;

/** Feeds a general with all that he needs of a food, or takes it back once he has had it. */
export class GeneralInsightCostBtnItem extends UIItem {
  private _name = ref(Label, 'name');
  private _icon = ref(Sprite, 'icon');

  private _food: InsightFood | null = null;
  private _generalId = 0;
  private _stock = 0;
  private _isFull = false;

  override start(): void {
    this.node.on('touch-end', this._onBtnClick, this);
  }

  /**
   * Buttons are reused, so everything a tap depends on is set anew. Only an exact match counts as
   * full: with a cost of 300, fed 300 offers taking back and fed 0 offers feeding.
   */
  override init(food: InsightFood, fed: number, generalId: number, stock: number): void {
    this._food = food;
    this._generalId = generalId;
    this._stock = stock;
    this._isFull = fed === food.cost;
    this._name.text = food.lang;
    showAsyncImage(this._icon, `ui/${this._isFull ? FULL : food.big_icon}`);
  }

  private _onBtnClick(): void {
    const { role } = Account.get();
    const { _food: food, _generalId: general_id } = this;
    const general = role.general.getGeneralById(general_id);
    if (!food || !general) {
      return;
    }
    const quality = StaticData.instance.general.getGeneralQualityById(general_id);
    // At level 229 a general above quality 4 is refused, at 230 he is not. This stands before the
    // choice below, so it bars taking food back as well.
    if (role.level < LEVEL_FOR_GREAT && quality > QUALITY_TYPE.QUALITY_4) {
      warn('general.insight.tip.1');
      return;
    }
    const request = { general_id, style: food.style };
    if (this._isFull) {
      ask(
        Protocol.C_2_S_GENERAL_EXTRA_SPIT_OUT_FOOD,
        request,
        Protocol.S_2_C_GENERAL_EXTRA_SPIT_OUT_FOOD,
      );
    } else if (this._stock < food.cost) {
      // With too little in stock no request is sent; the message box gets the way to another view
      // instead.
      const play = () => UIManager.instance.open(ViewModule.HIT_TANK_VIEW);
      MessageBox.Show(getText('dialog.epiphqny.text7'), '', play);
    } else {
      const meal = `${food.cost}${food.lang}`;
      MessageBox.Show(getText('dialog.epiphqny.text30', meal, general.name), '', () => {
        ask(Protocol.C_2_S_GENERAL_EAT_FOOD, request, Protocol.S_2_C_GENERAL_EAT_FOOD);
      });
    }
  }
}
