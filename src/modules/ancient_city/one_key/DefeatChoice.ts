/*
 * Shows the panel with the ways on after a lost fight and passes each tap on to the questions of
 * afterDefeat. show reads the price and the floor at that moment, so it has to be called anew for
 * each defeat. A rematch or a bribe hides the panel through a callback, not on the tap itself.
 */
import { AncientCity } from '@/cache/ancient_city/AncientCity';
import { Component, ease, Label, Node, ref, tween } from '@/engine';
import { priceOfRematch } from '@/rules/ancientCity';
import { StaticData } from '@/static_data/StaticData';
import { askForBribe, askForRematch, askToQuit } from '../afterDefeat';

/** A troop has beaten the player in an exploration that goes by itself: here he decides what becomes of it. */
export class DefeatChoice extends Component {
  private _againPrice = ref(Label, 'again/price/num');
  private _bribe = ref(Node, 'bribe');

  show(): void {
    const { challengeNum, sceneData } = AncientCity.instance;
    this._againPrice.text = priceOfRematch(challengeNum);
    // The bribe is offered from the second floor on; without scene data the floor counts as 1 and
    // it stays hidden.
    this._bribe.active = (sceneData?.cur_layer ?? 1) > 1;
    this.node.active = true;
    this.node.scale = 0.8;
    tween(this.node).to(0.2, { scale: 1 }, ease.backOut).start();
  }

  hide(): void {
    this.node.active = false;
  }

  onAgain(): void {
    askForRematch(() => this.hide());
  }

  onBribe(): void {
    const { curCityId, npc, sceneData } = AncientCity.instance;
    const { ancientCity } = StaticData.instance;
    const troop = ancientCity.getTroop(curCityId, sceneData?.cur_layer ?? 1, npc?.npc_pos ?? 0);
    askForBribe(troop?.name ?? '', () => this.hide());
  }

  onQuit(): void {
    askToQuit();
  }
}
