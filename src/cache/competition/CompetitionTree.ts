import { BTreeNode } from './CompetitionTreeNode';

/** A binary tree whose places are numbered like a heap: 1 is the root, 2p and 2p + 1 stand below p. */
export class BTree {
  root: BTreeNode | null = null;

  /** Makes the places from 1 to that number. */
  create(num: number): void {
    this.root = num > 0 ? grow(1, num) : null;
  }

  find(pos: number): BTreeNode | null {
    return search(this.root, pos);
  }
}

function grow(pos: number, last: number): BTreeNode {
  const node = new BTreeNode(pos);
  node.leftNode = 2 * pos <= last ? grow(2 * pos, last) : null;
  node.rightNode = 2 * pos + 1 <= last ? grow(2 * pos + 1, last) : null;
  return node;
}

function search(node: BTreeNode | null, pos: number): BTreeNode | null {
  if (!node || node.pos === pos) {
    return node;
  }
  return search(node.leftNode, pos) ?? search(node.rightNode, pos);
}
