import { onScreen } from '@/core/common/onScreen';
import { instantiate, type Node, type PrefabElement, stopTweens, tween } from '@/engine';
import type { NationalWarBattlePlayerInfo } from '@/network/protocol/ProtocolNewWorld';
import { CountryWarArmyIdle } from './CountryWarArmyIdle';
import type { Spot } from './siegePlaces';

/** Seconds in which an army appears or vanishes. */
const FADE = 0.25;

type Player = Pick<NationalWarBattlePlayerInfo, 'name' | 'country_id'> & {
  readonly server_name?: string;
};

/** Whether two records can be the same player; not all of them tell his server. */
export const isAlike = (one: Player, other: Player): boolean =>
  one.name === other.name &&
  one.country_id === other.country_id &&
  (!one.server_name || !other.server_name || one.server_name === other.server_name);

/** Takes a player out of a list, but not his namesakes. False: he is not in it. */
export function takeOut(players: Player[], player: Player): boolean {
  const index = players.findIndex((one) => isAlike(one, player));
  return index >= 0 && players.splice(index, 1).length > 0;
}

/** Waiting armies of one side, as many as there is room for. */
export class WaitingArmies {
  private readonly _armies: CountryWarArmyIdle[] = [];

  constructor(
    private readonly _field: Node,
    private readonly _prefab: PrefabElement,
    private readonly _places: readonly Spot[],
  ) {}

  /** Updates the armies; those already shown keep their places. */
  show(players: readonly NationalWarBattlePlayerInfo[]): void {
    const newcomers = [...players];
    const free = this._places
      .map((_place, index) => index)
      .filter((index) => {
        const shown = this._armies[index]?.playerInfo;
        return !shown || !takeOut(newcomers, shown);
      });
    for (const index of free) {
      this._take(index, newcomers.shift() ?? null);
    }
  }

  private _take(index: number, player: NationalWarBattlePlayerInfo | null): void {
    const army = this._armies[index] ?? (player && this._muster(index));
    if (!army || (!player && !army.playerInfo)) {
      return;
    }
    army.playerInfo = player;
    const { node } = army;
    stopTweens(node);
    node.active = true;
    tween(node)
      .to(FADE, { opacity: player ? 255 : 0 })
      .call(() => {
        node.active = player !== null;
      })
      .start();
  }

  private _muster(index: number): CountryWarArmyIdle {
    const [x, y] = this._places[index];
    const node = instantiate(this._prefab);
    const army = node.getComponent(CountryWarArmyIdle)!;
    node.position = onScreen(x, y);
    node.opacity = 0;
    this._field.addChild(node, index);
    this._armies[index] = army;
    return army;
  }
}
