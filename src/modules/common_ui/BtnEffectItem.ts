import { VexaPath } from '@/config/VexaPath';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { UIItem } from '@/core/common/UIItem';
import { WrapMode } from '@/engine';

/** The light that runs round a button with something to collect. */
export class BtnEffectItem extends UIItem {
  override onLoad(): void {
    super.onLoad();
    const light = new SingleEffectNode();
    this.node.addChild(light);
    light.load(`${VexaPath.EFFECT_UI}halo`, true, WrapMode.Loop, false);
  }
}
