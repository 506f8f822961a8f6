import { Account } from '@/cache/account/Account';
import type { KitLink } from '@/cache/activity/ActivityInfos';
import { VexaPath } from '@/config/VexaPath';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { cloneNode, Label, Node, openPage, ref, Sprite, Toggle, ToggleGroup } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { ColorfulPanel } from './ColorfulPanel';
import { SilkBagItem } from './SilkBagItem';

/** The pictures by the names that the server gives them; any other name means the first one. */
const PICTURES: Readonly<Record<string, string>> = {
  'a974.png': 'a1209_1',
  'a974_1.png': 'a1209_2',
  'a974_2.png': 'a1209_3',
  'a974_3.png': 'a1209_4',
};

/** Pages of the web, also those of the game's own site. */
const PAGE = /^(https?:\/)?\//i;

/** Links to pages beside the game, with their time and what they are about. */
export class SilkBagPanel extends ColorfulPanel {
  private _togItem = ref(Node, 'togItem');
  private _tc = ref(ToggleGroup, 'tc');
  private _details = ref(Node, 'rightView');
  private _sp = ref(Sprite, 'rightView/frame/sp');
  private _lb0 = ref(Label, 'rightView/lb0');
  private _lb1 = ref(Label, 'rightView/lb1');

  private _entries: readonly KitLink[] = [];
  private _address = '';

  /** Opens the selected link. */
  onChoose(): void {
    this._showDetails(this._tc.toggles.findIndex(({ isChecked }) => isChecked));
  }

  onOpen(): void {
    if (PAGE.test(this._address)) {
      openPage(this._address);
    }
  }

  protected override _show(): void {
    const info = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.KIT);
    this._entries = Object.values(info ?? {});
    const chosen = Math.max(
      0,
      this._entries.findIndex(({ url }) => url === this._address),
    );
    this._tc.node.destroyChildren();
    for (const [index, entry] of this._entries.entries()) {
      const node = cloneNode(this._togItem);
      this._tc.node.addChild(node);
      node.active = true;
      node.getComponent(SilkBagItem)?.init(entry);
      node.getComponent(Toggle)?.setSilently(index === chosen);
    }
    this._showDetails(chosen);
  }

  private _showDetails(index: number): void {
    const entry = this._entries[index];
    this._details.active = entry !== undefined;
    if (entry) {
      const { startTime, endTime, description, url, img } = entry;
      this._address = url;
      this._lb1.text = description;
      this._lb0.text = `${momentOf(startTime)} ${getText('chargereward.to')} ${momentOf(endTime)}`;
      const picture = PICTURES[img] ?? PICTURES['a974.png'];
      showAsyncImage(this._sp, VexaPath.ACTIVITY_UI + picture);
    }
  }
}

/** Text for a time by the device's clock. */
function momentOf(seconds: number): string {
  const time = seconds * 1000;
  return `${DateTimeUtil.dateYearMonthDay(time)}-${DateTimeUtil.dateHourMinSce(time)}`;
}
