import { CrossBattle } from '@/cache/CrossBattle';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import { DropNpcFlagItem } from './DropNpcFlagItem';
import { DropView } from './DropView';

/** The flags that have fallen at one object. */
export class DropFlagView extends DropView {
  _npcPfb = prefabRef();

  private _parent = ref(Node, 'flags');
  private _flags: DropNpcFlagItem | null = null;
  private _index = 0;

  override init(index: number): void {
    this._index = index;
  }

  override onLoad(): void {
    super.onLoad();
    const node = instantiate(this._npcPfb);
    this._parent.addChild(node);
    this._flags = node.getComponent(DropNpcFlagItem);
    this.on(EventEnum.CROSSBATTLE_ON_DROP, this._onDrop);
  }

  override start(): void {
    super.start();
    CrossBattle.instance.msg.dropReq(this._index);
  }

  /** Answers to other screens may still be on their way. */
  private _onDrop({ mark, drops }: Answers['S_2_C_CROSSBATTLE_DROP_ACK']): void {
    if (mark === this._index) {
      this.title = CrossBattle.instance.getRaidObjectByIndex(mark)?.name ?? '';
      this._flags?.refresh(drops, -1);
    }
  }
}
