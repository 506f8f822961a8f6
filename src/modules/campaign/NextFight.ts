import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { type Box, Label, Node, type Point, ref, refs, Sprite, stopTweens, tween } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import type { MapObjectRow } from '@/static_data/InstanceMap';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { promisedSpoils } from './promisedSpoils';

/** Seconds in which the light walks from a beaten enemy to the next one. */
const WALK = 0.6;
/** Height below which the name stands above the portrait, as chat and menu would cover it. */
const LOWEST = -150;
const ABOVE = 366;
/** Room between what he drops and the names of others. */
const GAP = 4;

/** The brightest spot of a chapter's map: a light under the next enemy, his name, and what he drops. */
export class NextFight extends UIItem {
  /** The pictures and amounts of what he drops. */
  _icons = refs(Sprite);
  _amounts = refs(Label);

  /** Light below all troops. */
  private _light = ref(Node, 'light');
  private _sign = ref(Node, 'next');
  private _name = ref(Label, 'next/plaque/name');
  private _team = ref(Node, 'next/plaque/team');
  private _spoils = ref(Node, 'next/spoils');

  private _npc: MapObjectRow | null = null;

  override start(): void {
    this.on(EventEnum.JOINT_TECH_UPDATE, this._showSpoils);
    Account.get().role.tech.askJoint();
  }

  /** Shows the next enemy; null hides the mark. It keeps clear of the plates of all others. */
  show(npc: MapObjectRow | null, place: Point, plates: readonly Box[] = []): void {
    this._npc = npc;
    stopTweens(this._light);
    this._light.active = npc !== null;
    this._sign.active = npc !== null;
    this._light.position = place;
    this._sign.setPosition(place.x, place.y + (place.y < LOWEST ? ABOVE : 0));
    this._sign.opacity = 255;
    this._spoils.x = 0;
    const { box } = this._spoils;
    const { x, y } = this._sign;
    this._spoils.x = stepAside({ ...box, x: x + box.x, y: y + box.y }, plates);
    if (npc) {
      this._name.text = npc.name;
      this._team.active = npc.Legion !== undefined;
      this._showSpoils();
    }
  }

  /** Lets the light come along the road from there; the name appears once it has arrived. */
  comeFrom(start: Point, delay: number): void {
    const { _light: light, _sign: sign } = this;
    const { x, y } = light;
    light.position = start;
    sign.opacity = 0;
    tween(light)
      .delay(delay)
      .to(WALK, { x, y })
      .call(() => {
        sign.opacity = 255;
      })
      .start();
  }

  /** Shows the rewards that the screen before the battle lists. */
  private _showSpoils(): void {
    const spoils = this._npc ? promisedSpoils(this._npc, false) : [];
    this._spoils.active = spoils.length > 0;
    for (const [index, icon] of this._icons.entries()) {
      const reward = spoils[index];
      const amount = this._amounts[index];
      icon.node.active = reward !== undefined;
      amount.node.active = reward !== undefined;
      if (reward) {
        const { costType, value, num } = reward;
        const info = getCostInfo(costType, value, num);
        showAsyncImage(icon, info.icon);
        // Items lie with him only now and then.
        amount.text = costType === REWARD_GOODS_TYPE.EQUIPMENT ? '' : inShort(info.num, 1);
      }
    }
  }
}

/** The shortest way to the left or right after which a box covers none of the others. */
function stepAside(box: Box, others: readonly Box[]): number {
  const level = others.filter(({ y, height }) => y < box.y + box.height && box.y < y + height);
  const isFree = (step: number) =>
    level.every(({ x, width }) => x + width < box.x + step || box.x + box.width + step < x);
  const steps = level.flatMap(({ x, width }) => [
    x + width + GAP - box.x,
    x - GAP - box.x - box.width,
  ]);
  const [shortest = 0] = [0, ...steps].filter(isFree).sort((a, b) => Math.abs(a) - Math.abs(b));
  return shortest;
}
