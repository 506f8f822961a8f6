/*
 * Adds a looping fire effect to its node on loading, with a `sample` of 12.
 */
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { Component, WrapMode } from '@/engine';

/** Fire behind a broken wall. */
export class Fire extends Component {
  override onLoad(): void {
    const fire = new SingleEffectNode();
    fire.sample = 12;
    this.node.addChild(fire);
    fire.load('effect/new_world/fire', true, WrapMode.Loop, false);
  }
}
