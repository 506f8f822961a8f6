import { Component, ease, Node, Picture, ref, tween } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { fileOf } from '../confidant/ladyPictures';

/** The lady of the house sits in the moon gate of her hall, and as many children play in the yard as there are, up to three. */
export class MansionFamily extends Component {
  private _lady = ref(Picture, 'btnWife/lady');
  private _kite = ref(Node, 'kite');
  /** The smallest comes first. */
  private _children = ['flies', 'reads', 'plays'].map((name) => ref(Node, name));

  show(wifeId: number, childNum: number): void {
    const wife = StaticData.instance.womenJson.getItemById(wifeId);
    this._lady.path = wife ? `ui/scenes/mansion/wife/${fileOf(wife)}` : '';
    this._children.forEach((child, index) => {
      child.active = index < childNum;
    });
    if (childNum > 0 && !this._kite.active) {
      this._kite.active = true;
      this._kite.scale = 0;
      tween(this._kite).to(0.9, { scale: 1 }, ease.backOut).start();
    }
  }
}
