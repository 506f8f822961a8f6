/*
 * Shows one general as an entry of a list and announces a tap on it through the event centre.
 * `init` supplies the general and `start` connects the tap. The owner of the list hears the event,
 * decides what is chosen and calls `mark` on the entries.
 */
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import type { GeneralData } from '@/static_data/GeneralData';
import { KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** General in the list of possible teachers. */
export class ChildTeacherToggle extends UIItem {
  private _icon = ref(Sprite, 'head/icon');
  private _sprQualityCircle = ref(KitSprite, 'head/quality');
  private _teacherName = ref(Label, 'name');
  private _selected = ref(Node, 'selected');
  private _present = ref(Node, 'present');

  private _general: GeneralData | null = null;

  get general(): GeneralData | null {
    return this._general;
  }

  override init(general: GeneralData): void {
    this._general = general;
    const quality = general.general_json?.qualityType ?? 0;
    this._sprQualityCircle.part = `ui/kit/cells/${quality}`;
    this._teacherName.text = general.name;
    this._teacherName.node.color = QUALITY_INK[quality];
    showAsyncImage(this._icon, general.generalIconFile);
  }

  override start(): void {
    // The event carries the general object itself, which the receiver can compare by identity with
    // `general`. Before `init` a tap is ignored.
    this.node.on('click', () => {
      if (this._general) {
        EventCenter.instance.emit(EventEnum.CHILD_TEACHER_SELECT_EVENT, this._general);
      }
    });
  }

  /**
   * The two marks are independent, since the present teacher can also be the chosen one.
   */
  mark(isChosen: boolean, isPresent: boolean): void {
    this._selected.active = isChosen;
    this._present.active = isPresent;
  }
}
