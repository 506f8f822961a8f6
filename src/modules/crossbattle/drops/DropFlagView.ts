/*
 * Shows all flags of one object in a single DropNpcFlagItem, which onLoad creates and each
 * accepted answer fills anew.
 */
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { addCopy, Node, prefabRef, ref } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import { DropNpcFlagItem } from './DropNpcFlagItem';
import { ObjectDropView } from './ObjectDropView';

/** The flags that have fallen at one object. */
export class DropFlagView extends ObjectDropView {
  _npcPfb = prefabRef();

  private _parent = ref(Node, 'flags');
  private _flags: DropNpcFlagItem | null = null;

  override onLoad(): void {
    super.onLoad();
    this._flags = addCopy(this._parent, this._npcPfb, DropNpcFlagItem);
  }

  protected override _show({ mark, drops }: Answers['S_2_C_CROSSBATTLE_DROP_ACK']): void {
    // The base class has set mark to this window's own index, so a refusal gets the right title
    // too.
    this.title = CrossBattle.instance.getRaidObjectByIndex(mark)?.name ?? '';
    // With -1 the item shows a general heading, since the window's title already names the object.
    this._flags?.refresh(drops, -1);
  }
}
