import { UIItem } from '@/core/common/UIItem';
import { BattleGroupTroopTypeEnum } from '@/core/enum/BattleEnum';
import { Label, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';

const FLAGS = 'ui/scenes/battle_group/flag/';

/** The flag of a lord in the colour of his team, with the first sign of his name. */
export class LordFlag extends UIItem {
  private _cloth = ref(Sprite, 'cloth');
  private _letter = ref(Label, 'letter');

  override init(name: string, team: BattleGroupTroopTypeEnum): void {
    const side = team === BattleGroupTroopTypeEnum.ATTACK ? 'left' : 'right';
    showAsyncImage(this._cloth, FLAGS + side);
    this._letter.text = Array.from(name)[0] ?? '';
  }
}
