import { Component, Node, refs, type Toggle } from '@/engine';

/** Shows the page of the chosen tab. */
export class WidgetPages extends Component {
  pages = refs(Node);

  onPage({ node: tab }: Toggle): void {
    for (const [index, page] of this.pages.entries()) {
      page.active = index === tab.siblingIndex;
    }
  }
}
