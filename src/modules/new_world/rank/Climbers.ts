import { countryOf } from '@/config/CountryConfig';
import { UIItem } from '@/core/common/UIItem';
import { ease, Node, Picture, ref, stopTweens, tween } from '@/engine';

const SCENE = 'ui/scenes/war_rank';
const PLACES = [1, 2, 3] as const;
/** Position below the picture's edge. */
const OUT_OF_SIGHT = -560;
/** Seconds of the climb and of the fall, and the delay between two climbers. */
const [CLIMB, FALL, APART] = [0.5, 0.2, 0.16];
/** Animation in which the third climber pulls at the two above him. */
const PULL = { every: 1.8, by: 3, seconds: 0.09 } as const;

/** First three of a ranking on a ladder, each in his country's colour. */
export class Climbers extends UIItem {
  private _climbers = PLACES.map((place) => ref(Node, `climber_${place}`));
  private _figures = PLACES.map((place) => ref(Picture, `climber_${place}/figure`));
  private _flag = ref(Picture, 'climber_1/figure/flag');

  private _countries: readonly number[] = [];
  private _heights: readonly number[] = [];

  override onLoad(): void {
    super.onLoad();
    this._heights = this._climbers.map(({ y }) => y);
    for (const climber of this._climbers) {
      climber.y = OUT_OF_SIGHT;
    }
    this.schedule(() => this._pull(), PULL.every);
  }

  /** Shows the climbers by country id; there may be fewer than three. */
  show(countries: readonly number[]): void {
    if (countries.join() === this._countries.join()) {
      return;
    }
    const fall = this._countries.length > 0 ? FALL : 0;
    this._countries = countries;
    this._climbers.forEach((climber, index) => {
      stopTweens(climber);
      tween(climber)
        .to(fall, { y: OUT_OF_SIGHT }, ease.sineIn)
        .call(() => this._dress(index))
        .delay(APART * (PLACES.length - 1 - index))
        .to(CLIMB, { y: this._heights[index] }, ease.backOut)
        .start();
    });
  }

  private _dress(index: number): void {
    const { name, seal } = countryOf(this._countries[index] ?? 0);
    this._figures[index].path = seal && `${SCENE}/climber/${PLACES[index]}/${name}`;
    if (index === 0) {
      this._flag.path = seal && `${SCENE}/flag/${name}`;
    }
  }

  private _pull(): void {
    const [first, second] = this._figures;
    [second, first].forEach(({ node }, turn) => {
      stopTweens(node);
      tween(node)
        .delay(turn * APART)
        .to(PULL.seconds, { y: -PULL.by })
        .to(3 * PULL.seconds, { y: 0 }, ease.sineOut)
        .start();
    });
  }
}
