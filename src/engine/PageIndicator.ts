import { Component } from './Component';
import { cloneNode } from './instantiate';

const FAINT = 110;

/** A row of marks, one for each page. The first child is the mark; the others are copies of it. */
export class PageIndicator extends Component {
  show(pageCount: number, pageIndex: number): void {
    const { children } = this.node;
    while (children.length > 0 && children.length < pageCount) {
      this.node.addChild(cloneNode(children[0]));
    }
    children.forEach((mark, index) => {
      mark.active = index < pageCount;
      mark.opacity = index === pageIndex ? 255 : FAINT;
    });
  }
}
