/*
 * Keeps a child and writes its head, name, profession, skill and talents into the nodes of a
 * board. `updateInfo` stores the child and draws it; `refresh` draws the stored one again.
 * Subclasses decide through `_statesOf` which values and limits the bars show.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import { KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { portraitOf } from './kidLook';
import { type State, StateBars } from './StateBars';

/** Fills a `GrownBoard`. */
export abstract class GrownFacts extends UIItem {
  private _icon = ref(Sprite, 'headNode/icon');
  private _frame = ref(KitSprite, 'headNode/quality');
  private _nameLb = ref(Label, 'nameLb');
  private _professionLb = ref(Label, 'professionLb');
  private _skillLb = ref(Label, 'skillLb');
  private _bars = ref(StateBars, 'stateNode');

  /**
   * Null until the first `updateInfo`; until then `refresh` returns without drawing.
   */
  protected _child: ChildData | null = null;

  updateInfo(child: ChildData): void {
    this._child = child;
    this.refresh();
  }

  refresh(): void {
    const child = this._child;
    if (!child) {
      return;
    }
    this._frame.part = `ui/kit/cells/${child.quality}`;
    showAsyncImage(this._icon, portraitOf(child));
    this._nameLb.text = child.name;
    this._nameLb.node.color = QUALITY_INK[child.quality];
    this._professionLb.text = child.getProfessionName();
    // An empty skill name also falls back to the general text, which `??` would not do.
    this._skillLb.text = child.skillName || getText('childskillitem.soldier0');
    // The first call fills the bars at once. Later calls let them glide from their present length,
    // also when another child is shown.
    this._bars.show(this._statesOf(child));
  }

  /** Value and limit of each talent, from top to bottom. */
  protected abstract _statesOf(child: ChildData): readonly State[];
}
