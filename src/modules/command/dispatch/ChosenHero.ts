import { VexaPath } from '@/config/VexaPath';
import { Component, Node, Picture, ref } from '@/engine';
import { KitSprite } from '@/theme/KitSprite';
import type { CommandDispatchHeadItem } from './CommandDispatchHeadItem';

/** A horse that waits on the road, and the general who has been chosen to ride it. */
export class ChosenHero extends Component {
  private _hero = ref(Node, 'hero');
  private _spQuality = ref(KitSprite, 'hero/quality');
  private _spIcon = ref(Picture, 'hero/icon');
  private _sp0 = ref(Picture, 'hero/sp0');
  private _sp1 = ref(Picture, 'hero/sp1');

  show(item: CommandDispatchHeadItem | undefined): void {
    const general = item?.generalData;
    this._hero.active = general !== undefined;
    if (!item || !general) {
      return;
    }
    this._spQuality.part = `ui/kit/cells/${general.quality_type}`;
    this._spIcon.path = general.norIconFile;
    this._sp0.path = `${VexaPath.COMMAND_UI}ui_d_986_${item.arms[0]}`;
    this._sp1.path = `${VexaPath.COMMAND_UI}ui_d_986_${item.arms[1]}`;
  }
}
