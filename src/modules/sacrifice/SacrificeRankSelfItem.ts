import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';

/** Colours of the first ranks, the last one for all others. */
const PLACES = [0xff9900, 0xb900ff, 0xff0000];
const OTHERS = 0xffffcc;

/** List row of a donor. */
export class SacrificeRankSelfItem extends UIItem {
  private _rank = ref(Label);
  private _name = ref(Label);
  private _donate = ref(Label);

  loadData(rank: number, name: string, donate: number): void {
    const color = PLACES[rank - 1] ?? OTHERS;
    this._rank.text = rank;
    this._name.text = name;
    this._donate.text = donate;
    this._rank.node.color = color;
    this._name.node.color = color;
  }
}
