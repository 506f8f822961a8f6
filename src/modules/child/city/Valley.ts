/*
 * Shows a child's valley in one of two states: the city it already governs, or a choice between
 * offered cities. showChoice fills the slots and, for a new child or offer, selects the best city
 * and lets the child speak. Taps on a city move that selection, and the button inside a slot opens
 * the details of its city. The choice comes back as a server answer, which sends the child and its
 * luggage down the road to the matching slot.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { onScreen } from '@/core/common/onScreen';
import { UIItem } from '@/core/common/UIItem';
import { CHILD_CITY_QUALITY_TYPE as Quality } from '@/core/enum/ChildEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Node, type PointerInput, ref, refs } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { ChildCityRow } from '@/static_data/RedChildrenCityJson';
import { anyLine } from '../anyLine';
import { KidFigure } from '../KidFigure';
import { SpokenWords } from '../SpokenWords';
import { CitySlot } from './CitySlot';
import { governorLook } from './governorLook';
import { Luggage } from './Luggage';
import { takeRoad } from './takeRoad';

/** Fork of the roads, and their ends below the cities. */
const FORK = onScreen(474, 560);
const GATE = 60;

/** Valley with three roads, of which the child's own remains after the choice. */
export class Valley extends UIItem {
  _slots = refs(CitySlot);
  /** Whether a child is leaving for its city. */
  isLeaving = false;

  private _choosePanel = ref(Node, 'node0');
  private _enterPanel = ref(Node, 'node1');
  private _kid = ref(KidFigure, 'node0/kid');
  private _spoken = ref(SpokenWords, 'node0/spoken');
  private _luggage = ref(Luggage, 'node0/luggage');
  private _governed = ref(CitySlot, 'node1/tog0');

  private _child: ChildData | null = null;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE, this._leave);
  }

  showGoverned(city: ChildCityRow): void {
    this._show(false);
    this._governed.show(city);
  }

  showChoice(child: ChildData, cities: readonly ChildCityRow[]): void {
    // Must be worked out before _child and the slots are overwritten, or nothing would look new. A
    // repeated call with the same child and the same row objects keeps the player's selection and
    // stays silent.
    const isNew =
      child !== this._child || cities.some((city, index) => this._slots[index]?.city !== city);
    this._child = child;
    this._show(true);
    this._slots.forEach((slot, index) => {
      if (cities[index]) {
        slot.show(cities[index]);
      }
    });
    if (isNew) {
      // Sorts a copy, since indexOf below needs the offered order. The sort is stable, so of the
      // qualities 2, 3, 3 the second city wins. A new offer must hold at least one city.
      const [best] = cities.toSorted((one, other) => other.quality - one.quality);
      const words = best.quality >= Quality.QUALITY_3 ? 'child.city.great' : 'child.city.leave';
      this._choose(cities.indexOf(best));
      this._spoken.say(anyLine(words));
    }
  }

  private _show(isChoosing: boolean): void {
    this._choosePanel.active = isChoosing;
    this._enterPanel.active = !isChoosing;
  }

  /** Turns the child towards the selected city. */
  private _choose(chosen: number): void {
    this._slots.forEach((slot, index) => {
      slot.mark(index === chosen);
    });
    if (this._child) {
      this._kid.show(governorLook(this._child), 'point', 'laugh');
      // The size is read from scaleY, which is not mirrored, so repeated calls do not flip the
      // figure back. Index 0 mirrors it; other values, also -1 for no match, do not.
      this._kid.node.scaleX = this._kid.node.scaleY * (chosen === 0 ? -1 : 1);
    }
  }

  onCity({ currentTarget }: PointerInput): void {
    this._choose(this._slots.findIndex(({ node }) => node === currentTarget));
  }

  onChoose({ currentTarget }: PointerInput): void {
    // The button is a direct child of its slot, so its parent is compared and not the button
    // itself.
    const index = this._slots.findIndex(({ node }) => node === currentTarget.parent);
    const city = this._slots[index]?.city;
    if (city) {
      this._choose(index);
      UIManager.instance.open(ViewModule.CHILD_CITY_INFO_VIEW, city.ident);
    }
  }

  /** Plays the departure of the child with its luggage. */
  private _leave({ pos, cityId }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE']): void {
    const slot = this._slots.find(({ city }) => city?.ident === cityId);
    // An answer for another child, or for a city that no slot holds, plays nothing.
    if (slot && pos === this._child?.pos) {
      const { x, y } = slot.node;
      const road = [FORK, { x, y: y - GATE }];
      this.isLeaving = true;
      this._spoken.say('');
      this._luggage.leave(road);
      takeRoad(this._kid.node, road);
    }
  }

  onEnter(): void {
    if (this._governed.city) {
      UIManager.instance.open(ViewModule.CHILD_CITY_VIEW);
    }
  }
}
