/*
 * Lists the legion's technologies and shows a teacher with a lesson for one of them. Showing the
 * tab requests the information, and the answer fills the items and the contribution. A successful
 * upgrade does not alter the list directly but requests it again, so levels and contribution come
 * from the server's answer.
 */
import { View } from '@/core/common/View';
import { addCopy, Label, Node, prefabRef, ref, Sprite } from '@/engine';
import { Master } from '@/modules/technology/Master';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { LegionTechItem } from './LegionTechItem';

/** Technologies of the legion, paid from the members' contributions. */
export class LegionTechnologyView extends View {
  _itemPfb = prefabRef();

  private _contributionLb = ref(Label, 'centerPanel/content/contribution_lb');
  private _listView = ref(Node, 'centerPanel/content/svg_list/view/content');
  private _master = ref(Master, 'centerPanel/master');
  private _lessonIcon = ref(Sprite, 'centerPanel/lesson/icon');
  private _lesson = ref(Label, 'centerPanel/lesson/words');

  private _technologyInfo: Answers['S_2_C_NEWWORLD_TECHNOLOGY_INFO'] | null = null;
  /** Items in the order of the technologies. */
  private readonly _itemList: LegionTechItem[] = [];

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_NEWWORLD_TECHNOLOGY_INFO, this._onTechnologyInfo);
    this.hear(Protocol.S_2_C_NEWWORLD_TECHNOLOGY_UPGRADE, this._onUpgrade);
  }

  override onTabShown(): void {
    this._reqInfo();
  }

  private _reqInfo(): void {
    this.watch(Protocol.C_2_S_NEWWORLD_LEGION_TECHNOLOGY_INFO, {});
  }

  private _onTechnologyInfo(info: Answers['S_2_C_NEWWORLD_TECHNOLOGY_INFO']): void {
    // Tested before the field is set, so only the first answer picks the lesson, that of the first
    // technology. Later answers leave the player's choice alone.
    if (!this._technologyInfo && info.tech_info_ary.length > 0) {
      this._callTeacher(info.tech_info_ary[0].tech_id);
    }
    this._technologyInfo = info;
    this._contributionLb.text = info.contribution;
    for (const [index, technology] of info.tech_info_ary.entries()) {
      // Items are created on demand and reused by position. LegionTechItem depends on this, since
      // it compares the new level with the one it showed before to make a raised technology shine.
      this._itemList[index] ??= this._addItem();
      this._itemList[index].initData(technology, info.contribution);
    }
  }

  private _addItem(): LegionTechItem {
    const item = addCopy(this._listView, this._itemPfb, LegionTechItem);
    // Handed over without its object, which works because _callTeacher is an arrow function bound
    // to this view.
    item.onChoose = this._callTeacher;
    return item;
  }

  private _onUpgrade({ tech_id }: Answers['S_2_C_NEWWORLD_TECHNOLOGY_UPGRADE']): void {
    // The message is used only for its id; the new level arrives with the answer to the request
    // below.
    this._callTeacher(tech_id);
    this._reqInfo();
  }

  /** Shows the teacher of a tapped technology, with its description. */
  private readonly _callTeacher = (id: number): void => {
    const row = StaticData.instance.tech.getItemById(id);
    // An id without a row in the static data leaves the previous teacher and lesson in place.
    if (row) {
      this._master.show(row);
      this._lesson.text = row.desc;
      showAsyncImage(this._lessonIcon, picturePath(row.icon));
    }
  };
}
