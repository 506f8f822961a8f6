/*
 * Shows one building queue by its index, which init has to set before the owner's repeated calls
 * of refresh can read the right time.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, ref } from '@/engine';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';

/** Building queue, free or with its remaining time. */
export class BuildTeamItem extends UIItem {
  private _name = ref(Label, 'name');
  private _time = ref(Label, 'time');
  private _speedBtn = ref(Node, 'speed_btn');

  private _index = 0;

  override init(index: number): void {
    this._index = index;
    this._name.text = getText('maincity.team.name', index + 1);
    this.refresh();
  }

  refresh(): void {
    // Exactly zero seconds means a free queue; any other value is shown as a countdown with the
    // button to shorten it.
    const seconds = Account.get().role.mainCity.getBuildTeamTime(this._index);
    const isFree = seconds === 0;
    this._time.text = isFree ? getText('maincity.team.free') : DateTimeUtil.downTime(seconds);
    this._time.node.color = isFree ? FREE : BUSY;
    this._speedBtn.active = !isFree;
  }

  onSpeedUp(): void {
    MessageBox.showKillCDTime(CDTimeEnum.BUILD, DISCOUNT_TYPE.BUILD_CD, this._index);
  }
}

/**
 * These colours stand below the class because refresh reads them only when it runs, after the
 * module has been evaluated.
 */
const FREE = 0x5fd08a;
const BUSY = 0xffe9a8;
