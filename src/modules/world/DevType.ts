import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, Button, Node, prefabRef, ref } from '@/engine';
import { canDevelop } from '@/rules/development';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';

export enum DEV_TYPE {
  DEV_DIRECT = 1,
  DEV_STRENGTH = 2,
}

/** The options by the keys of their names; an option is known by its place. */
export const DEV_OPTIONS: Readonly<Record<DEV_TYPE, readonly string[]>> = {
  [DEV_TYPE.DEV_DIRECT]: ['world.dev.business', 'world.dev.produce', 'world.dev.military'],
  [DEV_TYPE.DEV_STRENGTH]: ['world.dev.developtype1', 'world.dev.developtype2'],
};

/** Largest number of options in the box; fewer ones are centred. */
const ROOM = 3;
const STEP = 74;

/** Lets the player choose in which direction a city is developed, or how that is paid. */
export class DevType extends UIItem {
  _btnPb = prefabRef();

  private _layout = ref(Node, 'bg/layout');
  private _kind = DEV_TYPE.DEV_DIRECT;

  override init(kind: DEV_TYPE): void {
    const options = DEV_OPTIONS[kind];
    this._kind = kind;
    this._layout.y = (options.length - ROOM) * (STEP / 2);
    options.forEach((key, index) => {
      const button = addCopy(this._layout, this._btnPb, Button);
      CCUtil.btnName(button, getText(key));
      button.node.on('click', () => this._choose(index));
    });
  }

  private _choose(index: number): void {
    const { level, charInfo } = Account.get().role;
    const isStrength = this._kind === DEV_TYPE.DEV_STRENGTH;
    if (isStrength && !canDevelop(index, level, charInfo?.vip_level ?? 0)) {
      warn('world.dev.error1');
      return;
    }
    EventCenter.instance.emit(EventEnum.ON_WORLD_DEVTYPE_CHANGE, index);
    this.node.removeFromParent();
    this.node.destroy();
  }
}
