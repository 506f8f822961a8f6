import { UIManager } from '@/core/manager/UIManager';
import type { Node } from '@/engine';

/** Enlarges a painted scene where the window is wider, or taller, than it. */
export function coverWindow(scene: Node): void {
  scene.scale = Math.max(1, UIManager.instance.getMaxScaleByNode(scene));
}
