import {
  type BatchableElement,
  BatcherPipe,
  type Container,
  ExtensionType,
  extensions,
  type InstructionSet,
} from 'pixi.js';
import type { Node } from '../Node';
import { GREY, GreyBatcher } from './GreyBatcher';

const greyViews = new WeakSet<Container>();

/** Draws pictures and texts of a node, and of all below it, without their colours, or again as they are. */
export function setGrey(node: Node, grey = true, deep = true): void {
  const { view } = node;
  if (grey !== greyViews.has(view)) {
    if (grey) {
      greyViews.add(view);
    } else {
      greyViews.delete(view);
    }
    if (view.parentRenderGroup) {
      view.parentRenderGroup.structureDidChange = true;
    }
  }
  if (deep) {
    for (const child of node.children) {
      setGrey(child, grey);
    }
  }
}

export function isGrey(node: Node): boolean {
  return greyViews.has(node.view);
}

/** Sends what a grey node draws to the grey batcher. */
class PipeWithGrey extends BatcherPipe {
  override addToBatch(element: BatchableElement, instructions: InstructionSet): void {
    if (element.batcherName === 'default' || element.batcherName === GREY) {
      const parent = 'renderable' in element ? (element.renderable as Container).parent : null;
      element.batcherName = parent && greyViews.has(parent) ? GREY : 'default';
    }
    super.addToBatch(element, instructions);
  }
}

const pipe = { type: ExtensionType.WebGLPipes, name: 'batch', ref: PipeWithGrey };
extensions.add({ type: ExtensionType.Batcher, name: GREY, ref: GreyBatcher });
extensions.remove(pipe);
extensions.add(pipe);
