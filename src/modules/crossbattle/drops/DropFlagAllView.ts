import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, prefabRef, ref, ScrollView } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { DropNpcFlagItem } from './DropNpcFlagItem';
import { DropView } from './DropView';

type Drops = Answers['S_2_C_CROSSBATTLE_DROP_ACK'];

/** The flags that have fallen to the team, object by object. */
export class DropFlagAllView extends DropView {
  _npcPfb = prefabRef();

  private _scroll = ref(ScrollView, 'scroll');
  /** Drops by target index, since an answer may come twice. */
  private readonly _datas = new Map<number, Drops>();
  private _isBuilt = false;

  override onLoad(): void {
    super.onLoad();
    this.title = getText('crossbattle.ex.text2');
    this.on(EventEnum.CROSSBATTLE_ON_DROP, this._onDrop);
    this.onStale(this._ask);
  }

  override start(): void {
    super.start();
    this._ask();
  }

  private get _count(): number {
    const { team } = CrossBattle.instance;
    return CrossBattle.instance.calPassCount(team?.progress ?? 0).max;
  }

  private _ask(): void {
    for (let index = 0; index < this._count; index++) {
      CrossBattle.instance.msg.dropReq(index);
    }
  }

  private _onDrop(drops: Drops): void {
    this._datas.set(drops.err_code === 0 ? drops.mark : this._firstUnanswered, drops);
    if (this._datas.size === this._count && !this._isBuilt) {
      this._isBuilt = true;
      this._build();
    }
  }

  /** A refusal need not name its target, but answers come in the order of the questions. */
  private get _firstUnanswered(): number {
    let index = 0;
    while (this._datas.has(index)) {
      index++;
    }
    return index;
  }

  private _build(): void {
    for (const [mark, { drops }] of this._datas) {
      addCopy(this._scroll.content, this._npcPfb, DropNpcFlagItem).refresh(drops, mark);
    }
  }
}
