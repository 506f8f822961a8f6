import { VexaPath } from '@/config/VexaPath';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { UIItem } from '@/core/common/UIItem';
import { WrapMode } from '@/engine';

/** Brings the ring close to the usual round button. */
const SCALE = 0.8;

/** The light that runs round a button with something to collect. */
export class BtnEffectItem extends UIItem {
  override onLoad(): void {
    super.onLoad();
    const light = new SingleEffectNode();
    light.scale = SCALE;
    this.node.addChild(light);
    light.load(`${VexaPath.EFFECT_UI}ring`, true, WrapMode.Loop, false);
  }
}
