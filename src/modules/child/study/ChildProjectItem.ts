import { pop } from '@/core/common/pop';
import { shine } from '@/core/common/shine';
import { UIItem } from '@/core/common/UIItem';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { ease, Label, Node, Picture, ref, Toggle, tween } from '@/engine';
import type { HobbyRow } from '@/static_data/HobbyJson';
import { StaticData } from '@/static_data/StaticData';
import { INK, QUALITY_INK } from '@/theme';
import { KidFigure } from '../KidFigure';
import { isSeated, type KidLook, lessonOf } from '../kidLook';

/** Height by which the selected lesson is raised, and the seconds of the movement. */
const LIFT = 12;
const SCROLL_RATE = 14;
/** Seconds for which the child shows its mood after a lesson. */
const FEELING = 1.8;
/** Offset of a standing figure, which leaves room for what it holds. */
const ASIDE = -14;

/** Text colours by grade. */
const EFFECT_INK = [INK.cream, 0xa4c7d9, INK.gain, QUALITY_INK[7]] as const;

/** Offered lesson with a picture of the child in it. */
export class ChildProjectItem extends UIItem {
  private _scroll = ref(Node, 'scroll');
  private _view = ref(Picture, 'scroll/view');
  private _kid = ref(KidFigure, 'scroll/kid');
  private _projectName = ref(Label, 'scroll/name');
  private _effect = ref(Label, 'scroll/effect');
  private _effectType = ref(Label, 'scroll/effectType');
  private _light = ref(Node, 'scroll/light');
  private _toggle = ref(Toggle, '');

  private _id = 0;
  private _look: KidLook | null = null;

  /** Row of the hobbies; 0 for an empty place. */
  get id(): number {
    return this._id;
  }

  get json(): HobbyRow | null {
    return StaticData.instance.hobby.getItemById(this._id);
  }

  get effect(): number {
    return this.json?.effectValue ?? 0;
  }

  get isChosen(): boolean {
    return this.node.active && this._toggle.isChecked;
  }

  choose(): void {
    this._toggle.isChecked = true;
  }

  refresh(id: number, look: KidLook): void {
    const isNew = id !== this._id;
    this._id = id;
    this._look = look;
    const { json } = this;
    this.node.active = json !== null;
    if (!json) {
      return;
    }
    const doing = lessonOf(id);
    this._view.path = `ui/scenes/lesson/view/${doing}`;
    this._kid.show(look, doing);
    this._kid.node.x = isSeated(doing) ? 0 : ASIDE;
    this._showEffect(json);
    if (isNew) {
      this._comeIn();
    }
  }

  private _showEffect({ name, effectValue, effectType }: HobbyRow): void {
    const { types } = StaticData.instance;
    const isAttribute = effectType >= EFFECT_TYPE.LEADER && effectType <= EFFECT_TYPE.MENTAL;
    this._projectName.text = name;
    this._effect.text = types.getTypesByKeyAndIdent('ChildTrain', effectValue)?.name ?? '';
    this._effect.node.color = EFFECT_INK[effectValue];
    this._effectType.text = types.getEffectTypeName(effectType);
    this._effectType.node.color = isAttribute ? INK.sand : INK.gain;
  }

  /** Plays the entrance of a new lesson. */
  private _comeIn(): void {
    this._scroll.opacity = 0;
    tween(this._scroll).to(0.25, { opacity: 255 }).start();
  }

  /** Shows the child's mood after a success or a failure. */
  react(isSuccess: boolean): void {
    if (isSuccess) {
      shine(this._light);
      pop(this._kid.node, '');
      this._kid.feel('glad');
    } else {
      this._kid.feel('recite');
      this._shake();
    }
    this.unschedule(this._calmDown);
    this.scheduleOnce(this._calmDown, FEELING);
  }

  private readonly _calmDown = (): void => {
    if (this._look) {
      this._kid.feel(this._look.mood);
    }
  };

  private _shake(): void {
    const { _scroll: scroll } = this;
    tween(scroll)
      .to(0.04, { x: 4 })
      .to(0.08, { x: -4 })
      .to(0.08, { x: 4 })
      .to(0.08, { x: 0 }, ease.sineOut)
      .start();
  }

  override update(seconds: number): void {
    const goal = this._toggle.isChecked ? LIFT : 0;
    this._scroll.y += (goal - this._scroll.y) * Math.min(1, SCROLL_RATE * seconds);
  }
}
