import { Account } from '@/cache/account/Account';
import { Component, instantiate, Node, prefabRef, ref } from '@/engine';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { DrillPlace } from './DrillPlace';
import { DrillSquad } from './DrillSquad';
import { bestPlace, placeOf } from './fieldPlaces';
import { isDrilling } from './isDrilling';

/** The drill field: a floor for every place, who trains there, and the soldiers of the chosen general. */
export class DrillField extends Component {
  _placePrefab = prefabRef();

  private _floors = ref(Node, 'floors');
  private _squad = ref(DrillSquad, 'squad');
  /** Ground for one more place. */
  private _plot = ref(Node, 'plot');

  private readonly _places: DrillPlace[] = [];

  show(chosen: GeneralData | null): void {
    const { role } = Account.get();
    const trainees = role.general.allGenerals.filter(isDrilling);
    const owned = Math.max(role.trainNums, trainees.length);
    const hasPlot = role.trainNums < mostDrillPlaces();
    const count = owned + Number(hasPlot);
    this._setCount(owned);
    const standing = inOrder(trainees, chosen, owned, count);
    for (const [index, place] of this._places.entries()) {
      place.settle(placeOf(index, count));
      place.show(standing[index] ?? null, standing[index] === chosen);
    }
    this._plot.active = hasPlot;
    if (hasPlot) {
      const { x, y, size } = placeOf(count - 1, count);
      Object.assign(this._plot, { x, y, scale: size });
    }
    this._squad.show(chosen);
  }

  /** Lets everybody see that a general has gained a level. */
  shine(id: number): void {
    this._places.find(({ generalId }) => generalId === id)?.shine();
    this._squad.cheer();
  }

  private _setCount(count: number): void {
    for (const { node } of this._places.splice(count)) {
      node.destroy();
    }
    while (this._places.length < count) {
      const node = instantiate(this._placePrefab);
      this._floors.addChild(node);
      this._places.push(node.getComponent(DrillPlace)!);
    }
  }
}

/** Number of generals who can drill at once, by VIP level. */
export function mostDrillPlaces(): number {
  const { vipLevel } = Account.get().role;
  return StaticData.instance.vipConfig.getVipConfigByLvl(vipLevel)?.trainingQueue ?? 0;
}

/** The chosen one stands at the front, the others in their order. */
function inOrder(
  trainees: readonly GeneralData[],
  chosen: GeneralData | null,
  owned: number,
  count: number,
): (GeneralData | undefined)[] {
  const others = trainees.filter((general) => general !== chosen);
  if (!chosen || others.length === trainees.length) {
    return others;
  }
  const front = Math.min(bestPlace(count), owned - 1);
  const standing: (GeneralData | undefined)[] = others.slice(0, front);
  standing[front] = chosen;
  return [...standing, ...others.slice(front)];
}
