/*
 * Fills the three lines once at the start, by edition. Where neither condition holds, they keep
 * the texts they already have.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { Node, ref } from '@/engine';
import { getText } from '@/utils/getText';

/** Tells where players find help with their accounts: three lines, each with a title and a value. */
export class LoginHelpView extends UIView {
  private _nodeTips1 = ref(Node, 'container/spTips1');
  private _nodeTips2 = ref(Node, 'container/spTips2');
  private _nodeTips3 = ref(Node, 'container/spTips3');

  override start(): void {
    super.start();
    if (SDKMgr.instance.isAppStore()) {
      // This edition has two contacts only, so the middle line is hidden and the third takes the
      // second contact.
      this._nodeTips2.active = false;
      writeText(this._nodeTips1, 'value', getText('customer.service.contact.appstore.0'));
      writeText(this._nodeTips3, 'value', getText('customer.service.contact.appstore.1'));
    }
    if (Account.get().server.platform === ChannelEnum.TW) {
      // The keys count from 1 and the index from 0, so the first line reads `contact.title1` and
      // `contact.str1`. Running second, this overwrites values set above.
      [this._nodeTips1, this._nodeTips2, this._nodeTips3].forEach((line, index) => {
        writeText(line, 'title', getText(`contact.title${index + 1}`));
        writeText(line, 'value', getText(`contact.str${index + 1}`));
      });
    }
  }
}
