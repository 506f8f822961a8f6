/*
 * Binds the toggles of a fixed group to the ladies listed in static data and reports the player's
 * choice to the server. Loading fills one toggle after another, and the map from toggle to id lets
 * a single handler find out who was tapped. The view keeps no choice of its own: it only sends an
 * id.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { Label, Node, ref, Sprite, type Toggle, ToggleGroup } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { scrollOf } from '../ladyPictures';

const CAN_COME = 0xffffb0;
const CANNOT_COME = 0xc3c3c3;

/** Choice of the lady who greets the player in his city. */
export class ConfidantWelcomeSetUI extends UIView {
  private _toggles = ref(ToggleGroup, 'frame/toggleContainer');
  private _btnClose = ref(Node, 'frame/btnClose');

  private readonly _idents = new Map<Toggle, number>();

  override onLoad(): void {
    super.onLoad();
    this._btnClose.on('click', this.disposeSelf, this);
    const ids = StaticData.instance.womenJson.getTongQueIds();
    // Toggles are matched with ids by index: with three ids, indexes 0 to 2 are filled and a
    // toggle at index 3 is hidden. Ids beyond the last toggle are not shown.
    for (const [index, toggle] of this._toggles.toggles.entries()) {
      toggle.node.active = index < ids.length;
      if (toggle.node.active) {
        this._fill(toggle, ids[index]);
      }
    }
  }

  private _fill(toggle: Toggle, id: number): void {
    const { welcomeGirlMap, welcomeId } = Account.get().role.confidant;
    const { node } = toggle;
    const isOffered = welcomeGirlMap.has(id);
    this._idents.set(toggle, id);
    toggle.interactable = isOffered;
    // Set before `_choose` is attached below, so that marking the saved lady sends no request for
    // her.
    toggle.setSilently(welcomeId === id);
    const label = node.find('name')?.getComponent(Label);
    const picture = node.find('picture')?.getComponent(Sprite);
    if (label && picture) {
      label.text = StaticData.instance.womenJson.getItemById(id)?.name ?? '';
      label.node.color = isOffered ? CAN_COME : CANNOT_COME;
      showAsyncImage(picture, scrollOf(id));
    }
    node.on('toggle', this._choose, this);
  }

  /** Selects a lady; another tap on her selects nobody. */
  private _choose(toggle: Toggle): void {
    // Unchecking sends id 0, which stands for nobody.
    const id = toggle.isChecked ? (this._idents.get(toggle) ?? 0) : 0;
    Connection.get().send(Protocol.C_2_S_CONFIDANT_SET_WELCOME, { id });
  }
}
