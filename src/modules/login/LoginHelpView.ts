import { Account } from '@/cache/Account';
import { UIView } from '@/core/common/UIView';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { Label, Node, ref } from '@/engine';
import { getText } from '@/utils/getText';

/** Tells where players find help with their accounts: three lines, each with a title and a value. */
export class LoginHelpView extends UIView {
  private _nodeTips1 = ref(Node, 'container/spTips1');
  private _nodeTips2 = ref(Node, 'container/spTips2');
  private _nodeTips3 = ref(Node, 'container/spTips3');

  override start(): void {
    super.start();
    if (SDKMgr.instance.isAppStore()) {
      this._nodeTips2.active = false;
      write(this._nodeTips1, 'value', 'customer.service.contact.appstore.0');
      write(this._nodeTips3, 'value', 'customer.service.contact.appstore.1');
    }
    if (Account.get().server.platform === ChannelEnum.TW) {
      [this._nodeTips1, this._nodeTips2, this._nodeTips3].forEach((line, index) => {
        write(line, 'title', `contact.title${index + 1}`);
        write(line, 'value', `contact.str${index + 1}`);
      });
    }
  }
}

function write(line: Node, name: 'title' | 'value', key: string): void {
  const label = line.find(name)?.getComponent(Label);
  if (label) {
    label.text = getText(key);
  }
}
