/*
 * Lists the special generals once, when the panel loads, from the tavern's map. Each entry gets a
 * row, but those already recruited stay hidden and unfilled, and a notice appears if nobody is
 * left.
 */
import { Account } from '@/cache/account/Account';
import type { TavernNpcData } from '@/cache/tavern/TavernNpcData';
import { UIView } from '@/core/common/UIView';
import { TAVERN_NPC_TYPE } from '@/core/enum/TavernEnum';
import { addCopy, Node, prefabRef, ref, ScrollView, setGrey } from '@/engine';
import { TavernSpeGeneralItem } from './TavernSpeGeneralItem';

/** The special generals whom the player can still win in the tavern. */
export class TavernSpeGeneralPanel extends UIView {
  _itemPrefab = prefabRef();

  private _scrollview = ref(ScrollView, 'frame/scrollview');
  private _btnCancel = ref(Node, 'frame/btnCancel');
  private _nobody = ref(Node, 'frame/nobody');

  override onLoad(): void {
    super.onLoad();
    this._btnCancel.on('click', this.disposeSelf, this);
    this._loadSpePanel();
  }

  private _loadSpePanel(): void {
    const generals = [...Account.get().role.tavern.speGeneralInfoMap.values()];
    for (const npc of generals) {
      this._addRow(npc);
    }
    // every() is true for an empty list, so the notice also shows when there are no generals at
    // all.
    this._nobody.active = generals.every(({ isRecruit }) => isRecruit);
  }

  private _addRow(npc: TavernNpcData): void {
    const row = addCopy(this._scrollview.content, this._itemPrefab, TavernSpeGeneralItem);
    row.node.active = !npc.isRecruit;
    // A hidden row needs no data.
    if (!npc.isRecruit) {
      row.initData(npc);
      // Greys out activity generals whose activity is not open; the other types keep their
      // colours.
      setGrey(row.node, npc.npcType === TAVERN_NPC_TYPE.ACTIVITY && !npc.isActivityGodOpen);
    }
  }
}
