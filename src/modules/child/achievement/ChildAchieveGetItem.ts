/*
 * Shows the medal and name of one achievement and lets the medal spin into place.
 */
import { UIView } from '@/core/common/UIView';
import { Label, ref, Sprite, tween } from '@/engine';
import type { RequirementIncidentRow } from '@/static_data/RequirementIncidentJson';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { medalOf } from './ChildAchievementListItem';

const TURNS = 3;
/**
 * The medal starts at one and a half times its size and shrinks to 1 within a second, while it
 * turns by 360 * 3 = 1080 degrees.
 */
const LARGE = 1.5;

/** Medal of a new achievement. */
export class ChildAchieveGetItem extends UIView {
  private _iconSpr = ref(Sprite, 'icon');
  private _nameLb = ref(Label, 'name');

  private _dataObj: RequirementIncidentRow | null = null;

  showItem(id: number): void {
    this._dataObj = StaticData.instance.requirementIncidentJson.getItemById(id);
    // Without a row the name is empty, but the medal is still requested, as its path needs only
    // the id.
    this._nameLb.text = this._dataObj?.name ?? '';
    showAsyncImage(this._iconSpr, medalOf(id));
    const { node } = this._iconSpr;
    node.scale = LARGE;
    tween(node)
      .to(1, { angle: 360 * TURNS, scale: 1 })
      .start();
  }
}
