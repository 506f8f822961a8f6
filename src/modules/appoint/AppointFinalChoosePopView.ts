/*
 * Lists the exclusive weapons and sends the chosen general's id as the wish for a pool. On start
 * the rows are built from listWishes, with the present wish marked and scrolled to. Rows report a
 * selection through an event, which fills the info box and is remembered until the player
 * confirms. Confirming and giving up both end in _wish, which sends the request and closes the
 * window; resetting only scrolls.
 */
import { Account } from '@/cache/account/Account';
import { addFrame } from '@/core/common/CommonFirstUIItem';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { AppointType } from '@/core/enum/TavernEnum';
import { Button, instantiate, Node, prefabRef, ref } from '@/engine';
import type {
  GeneralWeaponHeadItem,
  WeaponRow,
} from '@/modules/general/weapon/GeneralWeaponHeadItem';
import { WeaponInfoBox } from '@/modules/general/weapon/WeaponInfoBox';
import type { ExclusiveWeaponData } from '@/static_data/ExclusiveWeaponData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';

const SIZE = { width: 1248, height: 602 };

/** Chooses the general whose weapon the player wishes of the final pool. */
export class AppointFinalChoosePopView extends View {
  _framePrefab = prefabRef();
  _infoBoxPrefab = prefabRef();

  private _bg = ref(Node);
  private _list = ref(SuperScrollView, 'generalList/svList');
  private _weaponPart = ref(Node);
  private _giveUp = ref(Button, 'give_up');
  private _reset = ref(Button);

  private _pool = AppointType.BT_FINAL;
  private _weapons: ExclusiveWeaponData[] = [];
  private _selected: GeneralWeaponHeadItem | null = null;
  /**
   * Made in onLoad, so it must not be used before that.
   */
  private _infoBox!: WeaponInfoBox;

  override init(pool: AppointType): void {
    this._pool = pool;
  }

  override onLoad(): void {
    super.onLoad();
    const frame = addFrame(this._bg, this._framePrefab, SIZE);
    frame.title = getText('appoint.wish.final');
    frame.closeFun = () => this.disposeSelf();
    const box = instantiate(this._infoBoxPrefab);
    this._infoBox = box.getComponent(WeaponInfoBox)!;
    this._weaponPart.addChild(box);
    // Listening begins before start fills the list, so a selection announced while the rows are
    // set up is heard too.
    this.on(EventEnum.GENERAL_WEAPON_GENERAL_SELECT_EVENT, this._onSelect);
  }

  override start(): void {
    const { generalID } = Account.get().role.appoint;
    this._weapons = listWishes();
    // An id of 0 stands for no wish, so there is nothing to give up or go back to.
    this._giveUp.interactable = generalID > 0;
    this._reset.interactable = generalID > 0;
    // Without a wish _indexOf gives -1, which becomes 0: the first row is selected, though no row
    // is marked as the wish.
    const chosen = Math.max(0, this._indexOf(generalID));
    const rows = this._weapons.map((weapon, index): WeaponRow => {
      // The two flags differ: the first selects the row on opening, the second marks the general
      // already wished for.
      return [weapon, index === chosen, weapon.generalId === generalID];
    });
    // Scrolling is passed as a callback because it needs the rows in place.
    void this._list.setData(rows, true, () => this._list.scrollToIndex(chosen, 0));
  }

  onSupClick(): void {
    // Does nothing as long as no row has been selected or the selected one holds no weapon.
    const weapon = this._selected?.itemData;
    if (weapon) {
      this._wish(weapon.generalId);
    }
  }

  onGiveUpClick(): void {
    this._wish(0);
  }

  /** Back to whom the player has wished for. */
  onResetClick(): void {
    const index = this._indexOf(Account.get().role.appoint.generalID);
    this._list.scrollToIndex(index, 0.2);
  }

  private _wish(generalId: number): void {
    // The window closes without waiting for the answer.
    Account.get().role.appoint.appointRewardTypeReq(this._pool, generalId);
    this.disposeSelf();
  }

  private _indexOf(generalId: number): number {
    return this._weapons.findIndex((weapon) => weapon.generalId === generalId);
  }

  private _onSelect(item: GeneralWeaponHeadItem): void {
    // A repeated event from the same row must not switch off its own highlight.
    if (this._selected !== item) {
      this._selected?.selectStatus(false);
    }
    this._selected = item;
    if (item.itemData) {
      this._infoBox.setData(item.itemData);
    }
  }
}

/** The weapons of all generals whom the player can have, those of his own first, as they are when they are made. */
function listWishes(): ExclusiveWeaponData[] {
  const { general } = Account.get().role;
  const weapons = StaticData.instance.exclusiveWeapon.myWeaponsMap.map((weapon) => {
    const hasGeneral = general.getGeneralById(weapon.generalId) !== undefined;
    // The marks are set on a copy, so that the rows of the static data keep their own values.
    return Object.assign(weapon.copy(), { hasGeneral, currentRank: 1 });
  });
  // Number turns true into 1 and false into 0, so owned generals come first. The sort is stable:
  // within both groups the order of the static data remains.
  return weapons.toSorted((one, other) => Number(other.hasGeneral) - Number(one.hasGeneral));
}
