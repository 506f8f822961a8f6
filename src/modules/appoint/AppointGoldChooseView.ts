/*
 * Offers the stones of one grade as a group of toggles and turns the position of the checked one
 * into the wish for the gold pool. The position is the only link between toggle, stone and wish,
 * so the toggles must stand in the order that wishedStone expects. Confirming tells the gold panel
 * by event and the server by request, then closes; cancelling sends nothing.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { CommonFirstUIItem } from '@/core/common/CommonFirstUIItem';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { AppointType } from '@/core/enum/TavernEnum';
import { addCopy, Label, Node, prefabRef, ref, Sprite, ToggleGroup } from '@/engine';
import { wishedStone } from '@/rules/appoint';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';

/** The grade of the stones that can be wished. */
const GRADE = 6;

/** Chooses which stone the player wishes of the gold pool. */
export class AppointGoldChoose extends View {
  _framePrefab = prefabRef();

  private _bg = ref(Node);
  private _toggles = ref(ToggleGroup);

  private _index = 0;

  override init(index: number): void {
    // Needed before onLoad, which compares each toggle's position with it.
    this._index = index;
  }

  override onLoad(): void {
    super.onLoad();
    const board = addCopy(this._bg, this._framePrefab, CommonFirstUIItem);
    board.title = getText('appiont.new.text8');
    board.closeFun = () => this.disposeSelf();
    this._toggles.toggles.forEach((toggle, index) => {
      // Sets every toggle, so with an index of 2 the third is checked and the others are not.
      toggle.isChecked = index === this._index;
      this._showStone(toggle.node, index);
    });
  }

  onConfirmClick(): void {
    const index = this._toggles.toggles.findIndex(({ isChecked }) => isChecked);
    // If no toggle is checked, findIndex gives -1 and the wish falls back to the first stone, 0.
    const wish = Math.max(0, index);
    EventCenter.instance.emit(EventEnum.ON_APPIONT_GOLD_CHOOSE, wish);
    Account.get().role.appoint.appointRewardTypeReq(AppointType.BT_GOLD, wish);
    this.disposeSelf();
  }

  onCancelClick(): void {
    this.disposeSelf();
  }

  private _showStone(choice: Node, wish: number): void {
    const stone = wishedStone(StaticData.instance.attrStone.json, wish, GRADE);
    const name = choice.find('name')?.getComponent(Label);
    const icon = choice.find('icon')?.getComponent(Sprite);
    // A choice without a stone, name or icon keeps what the prefab shows.
    if (stone && name && icon) {
      name.text = stone.name;
      showAsyncImage(icon, picturePath(stone.icon));
    }
  }
}
