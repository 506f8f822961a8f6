import { Component, ease, Node, Picture, ref, Sprite, stopTweens, tween } from '@/engine';
import type { CommandSoldierData } from '@/static_data/CommandSoldierData';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { pictureOfCountry } from './countrySigns';

const SCENE = 'ui/scenes/command/';

/** Captain of an elite force on the muster ground. */
export const captainOf = ({ soliderId }: CommandSoldierData): string =>
  `${SCENE}captain/${fileOf(soliderId)}`;

const fileOf = (soldier: number) => StaticData.instance.soldier.getSoldierById(soldier)?.file ?? '';

/** Fills the muster ground, see `Muster`. */
export class MusteredForce extends Component {
  private _standards = ref(Node, 'standards');
  private _ranks = ref(Node, 'ranks');
  private _captain = ref(Sprite, 'captain');

  private _id = 0;

  /** The one who stands in front. */
  get captain(): Node {
    return this._captain.node;
  }

  /** Replaces the shown force as soon as the new captain's picture has loaded. */
  show(force: CommandSoldierData): void {
    if (force.id === this._id) {
      return;
    }
    this._id = force.id;
    showAsyncImage(this._captain, captainOf(force), () => this._stepForward(force));
  }

  private _stepForward({ campId, soliderId }: CommandSoldierData): void {
    for (const standard of this._standards.getComponentsInChildren(Picture)) {
      standard.path = pictureOfCountry('standard', campId);
    }
    // The node's name says which of a force's three soldiers it shows.
    for (const man of this._ranks.getComponentsInChildren(Picture)) {
      if (man.node.name !== 'dust') {
        man.path = `${SCENE}man/${fileOf(soliderId)}/${man.node.name}`;
      }
    }
    fadeIn(this._ranks);
    stopTweens(this.captain);
    this.captain.scale = 0.9;
    tween(this.captain).to(0.22, { scale: 1 }, ease.sineOut).start();
  }
}

function fadeIn(ranks: Node): void {
  stopTweens(ranks);
  ranks.opacity = 0;
  tween(ranks).to(0.2, { opacity: 255 }).start();
}
