import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { CHILD_AWAKE_EVENT_TYPE as What } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  addCopy,
  ease,
  Label,
  Node,
  Picture,
  type Point,
  prefabRef,
  ref,
  Sprite,
  stopTweens,
  tween,
} from '@/engine';
import type { AwakeData } from '@/static_data/AwakeData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { ChildAwakeCostItem } from './ChildAwakeCostItem';

/** Entrance of a lantern: seconds, delay from one to the next, and distance below its place. */
const COMES = { seconds: 0.3, step: 0.08, below: 60 } as const;
const SINKS = { seconds: 0.25, below: 40 } as const;
/** Flight of a chosen lantern, and its size at the end. */
const RISES = { seconds: 0.7, scale: 0.3 } as const;
const RESTING = 153;

/** Lantern that carries an event. A chosen one rises and becomes a star. */
export class ChildAwakeEventItem extends UIItem {
  _costPfb = prefabRef();

  private _paper = ref(Picture, 'lantern/bg');
  private _icon = ref(Sprite, 'lantern/icon');
  private _titleLb = ref(Label, 'lantern/titleLb');
  private _attrName = ref(Label, 'lantern/attrName');
  private _hit = ref(Node, 'lantern/hit');
  private _cost = ref(Node, 'lantern/cost');
  private _costLayout = ref(Node, 'lantern/cost/costLayout');

  private _event: AwakeData | null = null;
  private _place: Point = { x: 0, y: 0 };

  override onLoad(): void {
    super.onLoad();
    this._place = this.node.position;
    this.node.active = false;
    this.node.on('click', () => {
      if (this._event) {
        EventCenter.instance.emit(EventEnum.CHILD_AWAKE_SEL_EVENT, this._event);
      }
    });
  }

  /** Event of the lantern; null while it is empty. */
  get awakeData(): AwakeData | null {
    return this._event;
  }

  get isDoubleHit(): boolean {
    return this._hit.active;
  }

  loadInfo(event: AwakeData): void {
    this._event = event;
    this._paper.path = `ui/scenes/awakening/lantern/${event.effectValue}`;
    showAsyncImage(this._icon, pictureOf(event));
    this._icon.node.y = event.eventType === What.SPECIAL ? HEAD_Y : SIGN_Y;
    this._titleLb.text = event.name;
    this._attrName.text = promiseOf(event);
    this._showCosts(event);
  }

  private _showCosts({ costList }: AwakeData): void {
    this._costLayout.destroyChildren();
    this._cost.active = costList.length > 0;
    for (const cost of costList) {
      addCopy(this._costLayout, this._costPfb, ChildAwakeCostItem).initData(cost);
    }
  }

  showDoubleHit(isHit: boolean): void {
    this._hit.active = isHit;
  }

  /** Dims the lantern while the player decides about another one. */
  rest(isResting: boolean): void {
    this.node.opacity = isResting ? RESTING : 255;
  }

  // Movements

  /** Replaces the event; the old lantern sinks first. */
  offer(event: AwakeData | undefined, isHit: boolean): void {
    const before = this._event;
    if (event && before && isSame(event, before)) {
      this._event = event;
      this.showDoubleHit(isHit);
      this.rest(false);
      return;
    }
    const come = () => {
      this.hide();
      if (event) {
        this.loadInfo(event);
        this.showDoubleHit(isHit);
        this.showAppearAni(event);
      }
    };
    if (before) {
      this.showItemDisappear(come);
    } else {
      come();
    }
  }

  showAppearAni({ index }: AwakeData): void {
    const {
      node,
      _place: { x, y },
    } = this;
    Object.assign(node, { active: true, x, y: y - COMES.below, scale: 1, opacity: 0 });
    tween(node)
      .delay(index * COMES.step)
      .to(COMES.seconds, { y, opacity: 255 }, ease.sineOut)
      .start();
  }

  hide(): void {
    stopTweens(this.node);
    this.node.active = false;
    this._event = null;
  }

  /** Sinks a lantern that was not chosen. */
  showItemDisappear(onEnd = () => this.hide()): void {
    const { node } = this;
    this._event = null;
    stopTweens(node);
    if (node.active) {
      tween(node)
        .to(SINKS.seconds, { y: this._place.y - SINKS.below, opacity: 0 }, ease.sineIn)
        .call(onEnd)
        .start();
    } else {
      onEnd();
    }
  }

  /** Raises a chosen lantern to its place in the sky. */
  rise({ x, y }: Point, onEnd: () => void): void {
    const { node, _place: from } = this;
    const bow = { x: from.x + (x - from.x) * 0.2, y: y + (y - from.y) * 0.25 };
    this._event = null;
    stopTweens(node);
    if (!node.active) {
      onEnd();
      return;
    }
    node.opacity = 255;
    tween(node)
      .parallel(
        tween(node).bezier(
          RISES.seconds,
          [{ x: from.x, y: (from.y + y) / 2 }, bow, { x, y }],
          ease.sineInOut,
        ),
        tween(node).to(RISES.seconds, { scale: RISES.scale }, ease.sineIn),
      )
      .call(() => {
        this.hide();
        onEnd();
      })
      .start();
  }
}

/** Height of a person's head on the sash, above which the sign stands. */
const HEAD_Y = 30;
const SIGN_Y = 42;

const isSame = (one: AwakeData, other: AwakeData): boolean =>
  one.ident === other.ident && one.skillId === other.skillId;

const pictureOf = ({ eventType, skillId, icon }: AwakeData): string => {
  const skill = StaticData.instance.skill.getSkillById(skillId);
  return eventType === What.SKILL && skill ? picturePath(skill.icon) : icon;
};

/** Text for an event: its kind, which counts for chains, and the talent or reward. */
function promiseOf({ ident, eventType, skillId, attrType }: AwakeData): string {
  const { skill, types } = StaticData.instance;
  switch (eventType) {
    case What.SKILL:
      return skill.getSkillNameById(skillId);
    case What.SPECIAL:
      return getText('child.awake.chance');
    default:
      return `${types.getEventTypeName(ident)}·${types.getEffectTypeName(attrType)}`;
  }
}
