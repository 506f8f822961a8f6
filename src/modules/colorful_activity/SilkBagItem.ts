import type { KitLink } from '@/cache/activity/ActivityInfos';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref } from '@/engine';

/** A link in the silk bag. Until its time has come it says that it waits. */
export class SilkBagItem extends UIItem {
  private _lb = ref(Label, 'lb');
  private _waitSp = ref(Node, 'waitSp');

  override init({ name, startTime }: KitLink): void {
    const wait = startTime - Math.trunc(KeepAlive.instance.serverUTCTime);
    this._lb.text = name;
    this._waitSp.active = wait > 0;
    if (wait > 0) {
      this.scheduleOnce(() => {
        this._waitSp.active = false;
      }, wait);
    }
  }
}
