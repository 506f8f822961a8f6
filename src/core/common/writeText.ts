import { Label, type Node } from '@/engine';

/** Writes into a label below a node, where its prefab has one. */
export function writeText(parent: Node, path: string, text: string | number, color?: number): void {
  const label = parent.find(path)?.getComponent(Label);
  if (label) {
    label.text = text;
    label.node.color = color ?? label.node.color;
  }
}
