/*
 * Shows a chapter's name on a list row and marks the chosen row by its background and text colour.
 * An id without a campaign row gives an empty name.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme';

const CHOSEN = 0xfeffaa;
const OTHER = 0xc9dfdb;

/** A chapter in the list of an achievement tab. */
export class AchievementCopyItem extends UIItem {
  chapter = 0;

  private _bg = ref(KitSprite, 'bg');
  private _name = ref(Label, 'copy_name_txt');

  showChapter(id: number, isChosen: boolean): void {
    this.chapter = id;
    this.isChosen = isChosen;
    this._name.text = StaticData.instance.campaign.getById(id)?.name ?? '';
  }

  /**
   * Can be set alone, so a new choice recolours rows without filling them again.
   */
  set isChosen(isChosen: boolean) {
    this._bg.part = isChosen ? 'ui/kit/listRowSelected' : 'ui/kit/listRow';
    this._name.node.color = isChosen ? CHOSEN : OTHER;
  }
}
