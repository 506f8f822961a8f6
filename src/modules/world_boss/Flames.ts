import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { Component, WrapMode } from '@/engine';

/** Burns for as long as its node is there. */
export class Flames extends Component {
  override onLoad(): void {
    const flames = new SingleEffectNode();
    flames.sample = 9;
    this.node.addChild(flames);
    flames.load('anim/module/world_boss/crest', true, WrapMode.Loop, false);
  }
}
