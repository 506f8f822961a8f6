/*
 * Shows one row of the achievement table and switches its look between found and not found.
 * `initItem` fills in the fixed parts and leaves the rest to `updateName`, which the owner calls
 * again when the finds change.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import type { PurpleAchievementRow } from '@/static_data/PurpleAchievementJson';
import { picturePath } from '@/static_data/picturePath';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Find that can be made only once, and whether the child has it. */
export class ChildPurpleDigAchievementItem extends UIItem {
  private _row = ref(KitSprite, 'row');
  private _spTitle = ref(Sprite, 'spTitle');
  private _name = ref(Label, 'layout/name');
  private _lb = ref(Label, 'layout/lb');
  private _noGet = ref(Node, 'noGet');
  private _got = ref(Node, 'got');

  private _achievement: PurpleAchievementRow | null = null;

  initItem(row: PurpleAchievementRow, reached: ReadonlyMap<number, number>): void {
    // Stored first, because `updateName` at the end reads it.
    this._achievement = row;
    this._name.text = row.name;
    this._lb.text = row.desc;
    showAsyncImage(this._spTitle, picturePath(row.icon));
    this.updateName(reached);
  }

  updateName(reached: ReadonlyMap<number, number>): void {
    // Only the key matters, not the number stored under it. Before `initItem` the row is null and
    // the item shows as not found.
    const isFound = this._achievement !== null && reached.has(this._achievement.ident);
    this._row.part = isFound ? 'ui/kit/listRowOwn' : 'ui/kit/listRow';
    this._got.active = isFound;
    this._noGet.active = !isFound;
  }
}
