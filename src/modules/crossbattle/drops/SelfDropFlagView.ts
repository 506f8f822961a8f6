/*
 * Picks the player's own flags out of an answer that covers the whole object, and shows them or
 * the notice that there are none.
 */
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { addCopy, Node, prefabRef, ref } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { DropFlagItem } from './DropFlagItem';
import { ObjectDropView } from './ObjectDropView';

/** The flags that have fallen to the player at one object. */
export class SelfDropFlagView extends ObjectDropView {
  _flagPfb = prefabRef();

  private _dropLayout = ref(Node, 'drops/view/content');
  private _noDrop = ref(Node, 'no_drop');

  override onLoad(): void {
    super.onLoad();
    this.title = getText('notice.fighting.text11');
  }

  protected override _show({ drops }: Answers['S_2_C_CROSSBATTLE_DROP_ACK']): void {
    const self = CrossBattle.instance.selfMember();
    // Name and server must both match, which tells apart players of the same name on different
    // servers. Without a self member nothing matches, and the notice appears.
    const own = drops.filter(
      ({ name, serverName }) => name === self?.name && serverName === self.serverName,
    );
    this._noDrop.active = own.length === 0;
    // Each answer replaces the last one; without this, a repeated answer would show every flag
    // twice.
    this._dropLayout.destroyChildren();
    for (const drop of own) {
      addCopy(this._dropLayout, this._flagPfb, DropFlagItem).init(drop);
    }
  }
}
