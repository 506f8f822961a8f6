import type { CropApplyMemberInfo } from '@/cache/crops/CropApplyMemberInfo';
import { UIItem } from '@/core/common/UIItem';
import { ease, instantiate, Node, Picture, prefabRef, ref, stopTweens, tween } from '@/engine';
import { lookOfApplicant } from './CropApplyItem';

const SCENE = 'ui/scenes/corps_apply/';
/** Positions of the queue; those behind the first one are smaller and darker. */
const PLACES = [-92, 0, 78, 155, 231];
const BEHIND = { y: -11, scale: 0.87, color: 0xcfc2b4 };
const BEFORE = { y: 0, scale: 1, color: 0xffffff };
/** Distance from the gate at which applicants appear and vanish, and the way into it. */
const ROAD = 300;
const GATE = -214;

const STEP = 0.3;
/** Seconds of delay from one applicant to the next when the queue moves up. */
const LATER = 0.03;
const AWAY = 0.4;

/**
 * Painted gate of the corps with its queue of applicants. The guard relaxes while admission is
 * automatic.
 */
export class CropGate extends UIItem {
  _person = prefabRef();

  private _picture = ref(Picture, 'picture');
  private _guard = ref(Picture, 'guard');
  private _queue = ref(Node, 'queue');

  private _isOpen = false;
  /** Figures by account id. */
  private readonly _people = new Map<number, Node>();

  set isOpen(isOpen: boolean) {
    this._isOpen = isOpen;
    this._swing(isOpen);
    this._guard.path = `${SCENE}guard/${isOpen ? 'open' : 'shut'}`;
  }

  private _swing(isOpen: boolean): void {
    this._picture.path = `${SCENE}gate/${isOpen ? 'open' : 'shut'}`;
  }

  /** Shows the selected applicant in front, followed by the next ones of the list. */
  showQueue(list: readonly CropApplyMemberInfo[], selected: CropApplyMemberInfo | null): void {
    const others = list.filter((applicant) => applicant !== selected);
    const queue = (selected ? [selected, ...others] : others).slice(0, PLACES.length);
    const ids = queue.map(({ acc_id }) => acc_id);
    const isFirst = this._people.size === 0;
    for (const id of this._people.keys()) {
      if (!ids.includes(id)) {
        this._sendAway(id);
      }
    }
    for (const [place, id] of ids.entries()) {
      const person = this._people.get(id) ?? this._call(id);
      this._lineUp(person, place, isFirst);
    }
  }

  /** Plays an admission: the gate opens, the applicant walks in, the gate closes. */
  letIn(id: number): void {
    const person = this._take(id);
    if (person) {
      this._swing(true);
      tween(person)
        .to(STEP, { x: GATE, scale: BEHIND.scale }, ease.sineIn)
        .to(STEP / 2, { opacity: 0 })
        .call(() => {
          person.destroy();
          this._swing(this._isOpen);
        })
        .start();
    }
  }

  private _call(id: number): Node {
    const person = instantiate(this._person);
    person.setPosition(ROAD, BEHIND.y);
    person.scale = BEHIND.scale;
    person.opacity = 0;
    this._queue.addChild(person);
    const picture = person.getComponent(Picture);
    if (picture) {
      picture.path = `${SCENE}petitioner/${lookOfApplicant(id)}`;
    }
    this._people.set(id, person);
    return person;
  }

  private _lineUp(person: Node, place: number, isAtOnce: boolean): void {
    const { color, ...stand } = place > 0 ? BEHIND : BEFORE;
    person.zIndex = -place;
    person.color = color;
    stopTweens(person);
    tween(person)
      .delay(isAtOnce ? 0 : place * LATER)
      .to(isAtOnce ? 0 : STEP, { x: PLACES[place], opacity: 255, ...stand }, ease.sineInOut)
      .start();
  }

  /** Turns a refused applicant round and lets him walk off. */
  private _sendAway(id: number): void {
    const person = this._take(id);
    if (person) {
      person.scaleX = -person.scaleX;
      tween(person)
        .to(AWAY, { x: ROAD, opacity: 0 }, ease.sineIn)
        .call(() => person.destroy())
        .start();
    }
  }

  private _take(id: number): Node | undefined {
    const person = this._people.get(id);
    this._people.delete(id);
    if (person) {
      stopTweens(person);
    }
    return person;
  }
}
