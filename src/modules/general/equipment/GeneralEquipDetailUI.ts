/*
 * Holds up to two detail panels, left and right, over a mask that closes the view when touched.
 * Each call of init decides for both sides whether they are shown, and passes the argument on to
 * the panel there. A panel is created when its side is first needed and then kept for later calls.
 */
import { UIView } from '@/core/common/UIView';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import { type DetailArgument, GeneralEquipDetailPanel } from './GeneralEquipDetailPanel';

const PANEL_NAME = 'GeneralEquipDetailPanel';

export interface EquipDetail {
  isLeftShow: boolean;
  isRightShow: boolean;
  argLeft?: DetailArgument;
  argRight?: DetailArgument;
}

/** Details of an item, or comparison of a worn one with another. */
export class GeneralEquipDetailUI extends UIView {
  _prefabGeneralEquipDetailPanel = prefabRef();

  private _spMask = ref(Node, 'spMask');
  private _nodeEquipDetailDressLeft = ref(Node, 'panels/left');
  private _nodeEquipDetailDressRight = ref(Node, 'panels/right');

  override init({ isLeftShow, isRightShow, argLeft, argRight }: EquipDetail): void {
    this._show(this._nodeEquipDetailDressLeft, isLeftShow, argLeft);
    this._show(this._nodeEquipDetailDressRight, isRightShow, argRight);
  }

  override start(): void {
    super.start();
    this._spMask.on('touch-end', this.disposeSelf, this);
  }

  private _show(holder: Node, isShown: boolean, argument?: DetailArgument): void {
    holder.active = isShown;
    if (isShown && argument) {
      // The panel is found again by its name, so a second init refills it and does not stack
      // another one on top.
      const panel = holder.find(PANEL_NAME) ?? this._addPanel(holder);
      panel.getComponent(GeneralEquipDetailPanel)?.init(argument);
    }
  }

  private _addPanel(holder: Node): Node {
    const panel = instantiate(this._prefabGeneralEquipDetailPanel);
    // Without this name _show would not find the panel the next time.
    panel.name = PANEL_NAME;
    holder.addChild(panel);
    return panel;
  }
}
