/*
 * Shows the formations as a row of buttons and lets the player change his default one. A tap on
 * another formation only asks the server; the mark and the callback follow when the answer reports
 * success. The ids are read once at the start, and button and id belong together by their index.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { Label, Node, refs, Sprite, type Tween } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { SidePanel, sideOfWindow } from './SidePanel';

/**
 * The player's formations, along the lower right edge of the pre-fight board. Attacks are fought in the default one:
 * so whichever he chooses becomes that first.
 */
export class CopyFormationList extends SidePanel {
  _buttons = refs(Node);
  /**
   * Called with the chosen id after a successful change, and at once when the default is tapped
   * again. The first marking in start does not call it.
   */
  changeFormationCallback: ((formation_id: number) => void) | null = null;

  /**
   * Has to agree with start, which places the panel inside the edge of the window.
   */
  protected override isOpen = true;

  private _ids: readonly number[] = [];

  override start(): void {
    this.node.x = sideOfWindow() - this.node.width;
    this.hear(Protocol.S_2_C_SET_DEFAULTFORMATION_RES, this._onSetDefault);
    const { formationList, defaultID } = Account.get().role.formation;
    // Sorted as numbers, because the default order compares text and would put 10 before 2.
    this._ids = [...formationList.keys()].sort((one, other) => one - other);
    for (const [index, button] of this._buttons.entries()) {
      // With three formations and five buttons the last two get undefined and are hidden.
      // Formations beyond the number of buttons are not shown.
      this._showFormation(button, this._ids[index]);
    }
    this._mark(defaultID);
  }

  protected override slide(movement: Tween, isOpen: boolean): Tween {
    return movement.to(0.2, { x: isOpen ? sideOfWindow() - this.node.width : sideOfWindow() });
  }

  private _showFormation(button: Node, id?: number): void {
    button.active = id !== undefined;
    const icon = button.find('icon')?.getComponent(Sprite);
    const name = button.find('name')?.getComponent(Label);
    if (id !== undefined && icon && name) {
      showAsyncImage(icon, `${VexaPath.GENERAL_ICON}ui_front_${id}`);
      name.text = StaticData.instance.types.getFormationById(id)?.name ?? '';
      button.on('click', () => this._choose(id));
    }
  }

  private _choose(formation_id: number): void {
    // Nothing has to change on the server, so the callback runs without a request.
    if (formation_id === Account.get().role.formation.defaultID) {
      this.changeFormationCallback?.(formation_id);
      return;
    }
    ask(
      Protocol.C_2_S_SET_DEFAULTFORMATION,
      { formation_id },
      Protocol.S_2_C_SET_DEFAULTFORMATION_RES,
    );
  }

  private _onSetDefault({ res, formation_id }: Answers['S_2_C_SET_DEFAULTFORMATION_RES']): void {
    // On any other result the old mark stays, since a tap alone has not moved it.
    if (res === ServerRetEnum.SUCCESS) {
      this._mark(formation_id);
      this.changeFormationCallback?.(formation_id);
    }
  }

  private _mark(chosen: number): void {
    for (const [index, button] of this._buttons.entries()) {
      const mark = button.find('selected');
      if (mark) {
        mark.active = this._ids[index] === chosen;
      }
    }
  }
}
