/*
 * Lists the raid's objects in a scroll, with one DropNpcFlagItem for each, and sends no request
 * for drops.
 */
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { addCopy, prefabRef, ref, ScrollView } from '@/engine';
import { getText } from '@/utils/getText';
import { DropNpcFlagItem } from './DropNpcFlagItem';
import { DropView } from './DropView';

/** The flags that can fall at each object of the raid. */
export class PreDropFlagView extends DropView {
  _npcPfb = prefabRef();

  private _scroll = ref(ScrollView, 'scroll');

  override onLoad(): void {
    super.onLoad();
    this.title = getText('crossbattle.ex.text2');
  }

  override start(): void {
    super.start();
    for (const { ident } of CrossBattle.instance.getRaidObjects()) {
      // updateByIdent adds flags without clearing former ones, so each copy is filled just once,
      // here.
      addCopy(this._scroll.content, this._npcPfb, DropNpcFlagItem).updateByIdent(ident);
    }
  }
}
