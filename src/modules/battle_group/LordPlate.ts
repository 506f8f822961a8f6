import { UIItem } from '@/core/common/UIItem';
import { BattleGroupTroopTypeEnum } from '@/core/enum/BattleEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import { INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import type { Lord } from './Lord';
import { LordBar } from './LordBar';

/** Distance of the player's own seal beyond the plate's edge. */
const SEAL_OUT = 14;

/** A lord's name on the colour of his team, above a bar of the men that he has left. */
export class LordPlate extends UIItem {
  /** The plates of the attackers and of the defenders. */
  _pictures: readonly string[] = [];

  private _ground = ref(Sprite, 'ground');
  private _playerName = ref(Label, 'player_name');
  private _bar = ref(LordBar, 'bar');
  private _own = ref(Node, 'own');

  override init(lord: Lord, team: BattleGroupTroopTypeEnum): void {
    const isAttacker = team === BattleGroupTroopTypeEnum.ATTACK;
    const out = this.node.width / 2 + SEAL_OUT;
    showAsyncImage(this._ground, this._pictures[isAttacker ? 0 : 1] ?? '');
    this._playerName.text = lord.name;
    this._playerName.node.color = lord.isOwn ? INK.gold : INK.cream;
    this._bar.init(lord);
    this._own.active = lord.isOwn;
    this._own.x = isAttacker ? -out : out;
  }
}
