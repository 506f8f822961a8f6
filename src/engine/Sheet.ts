import { Component } from './Component';

/**
 * Draws its node, with all below it, apart from everything else: while it is moved nothing of it has to be worked out
 * anew, and what changes on it costs nothing elsewhere. For maps, and for what is always in motion.
 */
export class Sheet extends Component {
  override onAttach(): void {
    this.node.view.enableRenderGroup();
  }
}
