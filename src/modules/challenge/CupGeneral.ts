/*
 * Shows the player's main general with his name, attack, quality frame and portrait, and lets the
 * player replace him. Drawing starts from the id in the account and is repeated when an event
 * reports new attributes or another main general. A choice in the chooser is sent to the server
 * and leaves the display alone; the id changes when ON_SET_MAIN_GENERAL comes back.
 */
import { Account } from '@/cache/account/Account';
import type { Payload } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { countTo } from '@/core/common/countTo';
import { UIItem } from '@/core/common/UIItem';
import { ARENA_CHOOSE_GENERAL_TYPE } from '@/core/enum/ArenaEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, Label, type Node, prefabRef, ref, Sprite } from '@/engine';
import { ArenaChooseGeneralView } from '@/modules/arena/ArenaChooseGeneralView';
import type { GeneralChoice } from '@/modules/arena/ArenaGeneralItemView';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Main general of the player, who fights in the cups. */
export class CupGeneral extends UIItem {
  _choosePrefab = prefabRef();

  private _name = ref(Label, 'general_info/name');
  private _power = ref(Label, 'general_info/power');
  private _frame = ref(Sprite, 'general_avatar');
  private _avatar = ref(Sprite, 'general_avatar/avatar');

  private _mainGeneralId = 0;
  /**
   * Parent for the copy of the chooser, so init must run before onChange.
   */
  private _window: Node | null = null;
  private _chooser: ArenaChooseGeneralView | null = null;

  /** @param window where the player chooses another */
  override init(window: Node): void {
    this._window = window;
    this._mainGeneralId = Account.get().role.general.mainGeneralId;
    this.on(EventEnum.GENERAL_ATTR_COMPOSITIONS, this._show);
    this.on(EventEnum.ON_SET_MAIN_GENERAL, this._onSetMainGeneral);
    this._show();
    // What he wears may have changed since the last answer.
    this.watch(Protocol.C_2_S_GENERAL_EXTRA_ATTR_COMPOSITIONS, { id: this._mainGeneralId });
  }

  onChange(): void {
    // The chooser is built at the first press and reused later. Its init runs at each press,
    // because the main general may have changed in between.
    this._chooser ??= this._makeChooser();
    this._chooser.node.active = true;
    this._chooser.init(
      (general) => this.onChooseGeneralConfirm(general),
      this._mainGeneralId,
      ARENA_CHOOSE_GENERAL_TYPE.CUP,
    );
  }

  onChooseGeneralConfirm({ id }: GeneralChoice): void {
    Connection.get().send(Protocol.C_2_S_SET_MAIN_GENERAL, { general_id: id });
  }

  private _makeChooser(): ArenaChooseGeneralView {
    return addCopy(this._window, this._choosePrefab, ArenaChooseGeneralView);
  }

  private _onSetMainGeneral({ general_id }: Payload<EventEnum.ON_SET_MAIN_GENERAL>): void {
    this._mainGeneralId = general_id;
    this._show();
  }

  private _show(): void {
    const general = Account.get().role.general.getGeneralById(this._mainGeneralId);
    // Without a general for the id, the labels and pictures keep what they showed before.
    if (!general) {
      return;
    }
    const { general: table } = StaticData.instance;
    this._name.text = general.name;
    this._name.node.color = QUALITY_INK[general.quality_type];
    countTo(this._power, general.generalAttack);
    // The frame pictures count one lower than the qualities: quality 3 takes the picture ending in
    // 14_2.
    const frame = `${VexaPath.UI}challenge/ui_d_14_${general.quality_type - 1}`;
    showAsyncImage(this._frame, frame);
    const icon = table.getItemById(general.id)?.icon;
    // A general without an icon in the table leaves the portrait as it was.
    if (icon) {
      showAsyncImage(this._avatar, picturePath(icon));
    }
  }
}
