import {
  Component,
  ease,
  Label,
  Node,
  optionalRef,
  type Point,
  ref,
  stopTweens,
  tween,
} from '@/engine';
import { INK, KitSprite } from '@/theme';
import { inShort } from '@/utils/inShort';
import { serveDish } from './serveDish';

const LIFT = 8;

/** A dish on the table, with what the rest of a level takes of it. The chosen one stands in light. */
export class FeastDish extends Component {
  /** Label for the player's amount; that of silver is in the window. */
  _stock = optionalRef(Label);

  private _dish = ref(Node, 'dish');
  private _light = ref(Node, 'light');
  private _plate = ref(KitSprite, 'plate');
  private _units = ref(Label, 'lb');

  set isChosen(isChosen: boolean) {
    this._light.active = isChosen;
    this._plate.part = isChosen ? 'ui/kit/listRowSelected' : 'ui/kit/listRow';
    stopTweens(this._dish);
    tween(this._dish)
      .to(0.14, { y: isChosen ? LIFT : 0 }, ease.backOut)
      .start();
  }

  /** Shows the price; nothing while it is unknown. */
  showUnits(units: number | null, stock: number): void {
    this._units.text = units === null ? '' : `×${inShort(units)}`;
    this._units.node.color = stock < (units ?? 0) ? INK.loss : INK.gold;
  }

  showStock(stock: number): void {
    if (this._stock) {
      this._stock.text = inShort(stock);
    }
  }

  serve(place: Point): void {
    serveDish(this._dish, place);
  }
}
