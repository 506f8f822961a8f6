import { countTo } from '@/core/common/countTo';
import { pop } from '@/core/common/pop';
import { Component, Label, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';

/** Seconds for which a gain replaces the grade. */
const GAIN_TIME = 1.6;

/** Attribute or growth of a child: value, grade and latest gain. */
export class TalentValue extends Component {
  isGrowth = false;

  private _value = ref(Label, 'value');
  private _grade = ref(Label, 'grade');
  private _gain = ref(Label, 'gain');

  private _talent = 0;

  override onLoad(): void {
    this._endGain();
  }

  /**
   * @param isOther Whether the value belongs to another child than before, which stops the
   * animation.
   */
  show(talent: number, isOther: boolean): void {
    const before = isOther ? talent : this._talent;
    this._talent = talent;
    const { types } = StaticData.instance;
    const { isGrowth } = this;
    const shown = shorten(talent, isGrowth);
    const { name, color } = isGrowth
      ? types.getIncValueNameAndColor(shown)
      : types.getBaseValueNameAndColor(shown);
    this._grade.text = '';
    if (name && color !== undefined) {
      this._grade.text = name;
      this._grade.node.color = color;
    }
    const write = isGrowth ? (tenths: number) => (tenths / 10).toFixed(1) : String;
    const steps = (value: number) => Math.round(shorten(value, isGrowth) * (isGrowth ? 10 : 1));
    countTo(this._value, steps(talent), write, isOther ? steps(talent) : undefined);
    if (talent > before) {
      this._tellGain(Number((talent - before).toFixed(2)));
    }
  }

  private _tellGain(gain: number): void {
    this._gain.text = `+${gain}`;
    this._gain.node.active = true;
    this._grade.node.active = false;
    pop(this._gain.node, '');
    this.unschedule(this._endGain);
    this.scheduleOnce(this._endGain, GAIN_TIME);
  }

  private readonly _endGain = (): void => {
    this._gain.node.active = false;
    this._grade.node.active = true;
  };
}

/** Value as shown: whole attributes, and growths with one decimal, both rounded down. */
const shorten = (talent: number, isGrowth: boolean): number =>
  isGrowth ? Math.floor(Number((10 * talent).toFixed(6))) / 10 : Math.floor(talent);
