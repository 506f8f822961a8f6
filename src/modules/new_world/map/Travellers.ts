import { Account } from '@/cache/account/Account';
import { Component, clock, type Node } from '@/engine';
import { Way } from '@/rules/Way';
import { StaticData } from '@/static_data/StaticData';
import { Lane } from './Lane';

/** Speed in units of the map a second. */
const WALKING_SPEED = 13;
/** Number of groups; one of them moves in each frame. */
const PARTS = 4;
/** Step through the list of roads, which spreads the travellers over the map. */
const APART = 37;

interface Trip {
  node: Node;
  lane: Lane;
  /** Part of the way on which the traveller is visible; boats do not land. */
  from: number;
  to: number;
  begun: number;
}

/**
 * Decoration of the map: merchants and fishermen who move to and fro. Children named "boat" use
 * rivers. They are hidden during a war.
 */
export class Travellers extends Component {
  private _trips: readonly Trip[] = [];
  private _part = 0;

  override onLoad(): void {
    const lanes = allRoads();
    const taken = { boat: 0, cart: 0 };
    this._trips = this.node.children.flatMap((node, index) => {
      const kind = node.name === 'boat' ? 'boat' : 'cart';
      const choice = lanes.filter(({ isRiver }) => isRiver === (kind === 'boat'));
      const road = choice[(taken[kind]++ * APART) % choice.length];
      return road ? [{ ...road, node, begun: index * 0.377 }] : [];
    });
  }

  override update(): void {
    const isWar = Account.get().role.newWorld.isWarFighting;
    if (isWar !== (this.node.opacity === 0)) {
      this.node.opacity = isWar ? 0 : 255;
    }
    this._part = (this._part + 1) % PARTS;
    for (let index = isWar ? Infinity : this._part; index < this._trips.length; index += PARTS) {
      move(this._trips[index]);
    }
  }
}

function move({ node, lane, from, to, begun }: Trip): void {
  const ways = (clock.now / 1000) * (WALKING_SPEED / (to - from)) + begun;
  const isBack = Math.floor(ways) % 2 === 1;
  const at = from + (to - from) * (isBack ? 1 - (ways % 1) : ways % 1);
  const { x, y } = lane.at(at);
  node.setPosition(x, y);
  const side = lane.leadsLeft(at) === isBack ? 1 : -1;
  if (node.scaleX * side < 0) {
    node.scaleX = -node.scaleX;
  }
}

function allRoads() {
  const { redLandMap: map } = StaticData.instance;
  return [...map.cityMap.keys()].flatMap((from) =>
    map
      .getRoundCitysId(from)
      .filter((to) => to > from)
      .map((to) => {
        const way = new Way(map.getPath(from, to));
        const waters = Array.from({ length: Math.ceil(way.length) }, (_, at) => at).filter((at) =>
          way.isWaterAt(at),
        );
        const isRiver = waters.length > 0;
        const [start, end] = isRiver ? [waters[0], waters[waters.length - 1]] : [0, way.length];
        return { lane: new Lane(way), isRiver, from: start, to: end };
      }),
  );
}
