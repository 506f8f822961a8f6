import { CrossBattle } from '@/cache/CrossBattle';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { DropFlagItem } from './DropFlagItem';
import { DropView } from './DropView';

/** The flags that have fallen to the player at one object. */
export class SelfDropFlagView extends DropView {
  _flagPfb = prefabRef();

  private _dropLayout = ref(Node, 'drop_layout');
  private _noDrop = ref(Node, 'no_drop');
  private _index = 0;

  override init(index: number): void {
    this._index = index;
  }

  override onLoad(): void {
    super.onLoad();
    this.title = getText('notice.fighting.text11');
    this.on(EventEnum.CROSSBATTLE_ON_DROP, this._onDrop);
  }

  override start(): void {
    super.start();
    CrossBattle.instance.msg.dropReq(this._index);
  }

  private _onDrop({ mark, drops }: Answers['S_2_C_CROSSBATTLE_DROP_ACK']): void {
    if (mark !== this._index) {
      return;
    }
    const self = CrossBattle.instance.selfMember();
    const own = drops.filter(
      ({ name, serverName }) => name === self?.name && serverName === self.serverName,
    );
    this._noDrop.active = own.length === 0;
    // The same answer may come twice.
    this._dropLayout.destroyChildren();
    for (const drop of own) {
      const node = instantiate(this._flagPfb);
      this._dropLayout.addChild(node);
      node.getComponent(DropFlagItem)?.init(drop);
    }
  }
}
