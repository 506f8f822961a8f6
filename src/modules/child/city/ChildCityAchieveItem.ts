/*
 * Shows one achievement of the city for the current child: its name in the colour of its quality,
 * whether it is done, its text and a picture.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { ColorConfig } from '@/core/config/ColorConfig';
import { CHILD_CITY_QUALITY } from '@/core/enum/ChildEnum';
import { Label, RichText, ref, Sprite } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { medalOf } from '../achievement/ChildAchievementListItem';
import { affairPicture } from './affairPicture';

/**
 * Colours of the status text for an achievement that is done and for one still open.
 */
const DONE = 0x5fe08a;
const OPEN = 0xff6a4d;

/** Achievement of the city. */
export class ChildCityAchieveItem extends UIView {
  private _bg = ref(KitSprite, 'bg');
  private _icon = ref(Sprite, 'icon');
  private _titleText = ref(Label, 'titleText');
  private _status = ref(Label, 'status');
  private _content = ref(RichText, 'content');

  initData(id: number, quality: number): void {
    const { child: model } = Account.get().role;
    const row = StaticData.instance.requirementIncidentJson.getItemById(id);
    const child = model.curChildInfo;
    // Without a record or a current child the item keeps what it showed before.
    if (!row || !child) {
      return;
    }
    // The id may be recorded in either of two maps, and one of them is enough.
    const isDone = child.accomplishMap.has(id) || child.eventMap.has(id);
    // The enum member serves as an index into the city's growth steps.
    const most = model.getCityMaxGrowths(quality)[CHILD_CITY_QUALITY.THREE];
    this._bg.part = isDone ? 'ui/kit/listRowOwn' : 'ui/kit/listRow';
    this._titleText.text = row.name;
    this._titleText.node.color = ColorConfig.CHILD_CITY_AFFAIRS_TASK[row.quality];
    this._status.text = getText(`wifeandson.city.achiment${isDone ? 2 : 1}`);
    this._status.node.color = isDone ? DONE : OPEN;
    // Puts the growth value in place of the first `value` in the text: with 300, "reach value"
    // becomes "reach 300".
    this._content.text = row.desc.replace('value', String(most));
    // Takes the picture of the affair that the first incident asks for, or the achievement's medal
    // if that affair has none.
    showAsyncImage(this._icon, affairPicture(row.Incident[0].valueType) ?? medalOf(id));
  }
}
