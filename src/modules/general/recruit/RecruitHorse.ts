/*
 * Changes the horse whenever details of a general arrive or a head is chosen in the strip of the
 * recruiting tab. Both events end in `_show`, which hides the old picture at once and, for a rider
 * only, loads a new one and fades it in.
 */
import { UIItem } from '@/core/common/UIItem';
import { SoldierArmEnum } from '@/core/enum/BattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { ref, Sprite, stopTweens, tween } from '@/engine';
import type { GeneralData, GeneralHolder } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';

const { GENERAL_RECRUIT } = HEAD_MODULE_TYPE;
const PICTURES = 'ui/scenes/recruit/horse/horse_';
const COATS = 5;
const SECONDS = 0.22;

/** The horse behind a general who leads riders. */
export class RecruitHorse extends UIItem {
  private _sprite = ref(Sprite, 'picture');

  override start(): void {
    this.on(EventEnum.GENERAL_RECRUIT_INFO_UPDATE, this._show, GENERAL_RECRUIT);
    this.on(EventEnum.GENERAL_LIST_SELECT_HEAD, this._onSelect, GENERAL_RECRUIT);
  }

  private _onSelect({ select_node }: { select_node: GeneralHolder }): void {
    if (select_node.general_data) {
      this._show(select_node.general_data);
    }
  }

  private _show(general: GeneralData): void {
    const { node } = this._sprite;
    // A fade still running for the former general would bring the horse back after it has been
    // hidden.
    stopTweens(node);
    node.opacity = 0;
    if (isRider(general)) {
      // The coat follows from the id, so a general keeps his horse: 105 gives 1, and 509 gives 5.
      const coat = (general.id % COATS) + 1;
      showAsyncImage(this._sprite, PICTURES + coat, () => {
        // The fade begins only when the picture is there, after a short wait, so that the old one
        // is not seen again.
        tween(node).delay(SECONDS).to(SECONDS, { opacity: 255 }).start();
      });
    }
  }
}

function isRider({ general_json: row }: GeneralData): boolean {
  // Goes by the first soldier of his occupation, not by the soldiers he leads at the moment. If
  // that soldier is not found, he counts as no rider.
  const { types, soldier } = StaticData.instance;
  const occupation = types.getOccupation(row?.occupationType ?? 0);
  return soldier.getSoldierById(occupation?.soldierId1 ?? 0)?.type === SoldierArmEnum.CAVALRY;
}
