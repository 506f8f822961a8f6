import { countryOf } from '@/config/CountryConfig';
import { UIItem } from '@/core/common/UIItem';
import { ease, Node, Picture, ref, tween } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';

export type WarReport = Answers['S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO'];
export type CountryReport = WarReport['battle_report_ary'][number];

const SCENE = 'ui/scenes/war_result';

/** Seconds of the entrance, its distance, and the height of a step. */
const ENTRANCE = { seconds: 0.7, from: 900 };
const STEP = { seconds: 0.14, lift: 3 };

/** Countries in the order of their ranks. */
export const inOrder = ({ battle_report_ary }: WarReport): CountryReport[] =>
  battle_report_ary.toSorted((one, other) => one.rank - other.rank);

/** The winning country's lord on a litter, carried by the other two. */
export class WarLords extends UIItem {
  private _field = ref(Picture, 'field');
  private _lords = ref(Node, 'lords');
  private _winner = ref(Picture, 'lords/litter/winner');
  private _second = ref(Picture, 'lords/second');
  private _third = ref(Picture, 'lords/third');

  /** @param comes Whether the lords walk in. */
  show(report: WarReport, comes: boolean): void {
    const [first, second, third] = inOrder(report).map(
      ({ country_id }) => countryOf(country_id).name,
    );
    this._field.path = `${SCENE}/field/${first}`;
    this._winner.path = `${SCENE}/winner/${first}`;
    this._second.path = `${SCENE}/bearer/second/${second}`;
    this._third.path = `${SCENE}/bearer/third/${third}`;
    if (comes) {
      this._walkIn();
    }
  }

  private _walkIn(): void {
    const { x, y } = this._lords;
    const { seconds, from } = ENTRANCE;
    const steps = Math.round(seconds / STEP.seconds / 2);
    this._lords.x = x - from;
    tween(this._lords).to(seconds, { x }, ease.sineOut).start();
    tween(this._lords)
      .to(STEP.seconds, { y: y + STEP.lift })
      .to(STEP.seconds, { y })
      .repeat(steps)
      .start();
  }
}
