import { countTo } from '@/core/common/countTo';
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { generalOf, isKnown } from '@/core/common/goods';
import { shine } from '@/core/common/shine';
import { Component, Label, Node, ProgressBar, ref } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { outOf } from '@/utils/outOf';

/** Stands in the shade until all of his tokens are there. */
const SHADE = 0.35;

/** The general whom a token stands for: the more tokens there are, the clearer he can be seen. */
export class TokenGeneral extends Component {
  private _person = ref(GeneralFigure, 'person');
  private _figure = ref(Node, 'person/figure');
  private _bar = ref(ProgressBar, 'bar');
  private _share = ref(Label, 'bar/label');

  /** Goods that are no token have nobody. */
  show(goods: CostInfoData | null): void {
    const general = goods && generalOf(goods);
    const token = goods && StaticData.instance.token.getItemById(goods.ident);
    this.node.active = Boolean(general);
    if (!general || !token) {
      return;
    }
    const share = Math.min(1, goods.num / token.compNum);
    const light = isKnown(general.ident) ? 1 : SHADE + (1 - SHADE) * share;
    this._person.show(picturePath(general.icon));
    this._figure.color = Math.round(light * 0xff) * 0x010101;
    this._bar.progress = share;
    countTo(this._share, goods.num, (count) => outOf(count, token.compNum));
  }

  /** Plays the arrival of the general. */
  welcome(): void {
    this._figure.color = 0xffffff;
    shine(this._figure);
  }
}
