/*
 * Gives the window two independent measurements, one of time and one of node counts. The first
 * puts a screen built here into the asset cache under the key of an existing view, then shows and
 * hides it repeatedly and returns a middle time. The second fills three kinds of list with the
 * same rows and counts the nodes that each creates for them. Both build what they need when called
 * and destroy their nodes or prefab at the end.
 */
import { List } from '@/core/common/List';
import { ReuseScrollCtl, ScrollReuseData } from '@/core/common/ReuseScrollCtl';
import { TableView } from '@/core/common/TableView';
import { TableViewCell } from '@/core/common/TableViewCell';
import { UIView } from '@/core/common/UIView';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { assets, clock, instantiate, Node, Prefab, ScrollView, screen } from '@/engine';
import { ListArea, ListRow, Text } from '@/theme';

declare global {
  interface Window {
    /** Milliseconds from the call that opens a screen to its first frame. */
    openingTime: () => Promise<number>;
    /** Number of nodes of each recycling list with a number of rows. */
    listNodes: (rows: number) => Record<string, number>;
  }
}

// Opening

class BenchScreen extends UIView {}

/** Number of rows; with the root, the texts and their rows the screen has 100 nodes. */
const ROWS = 33;
/**
 * Rows stand in four columns, 300 apart, with 70 between lines: index 5 lands at x -150 and y 230.
 */
const benchScreen = (
  <node name="bench" size="full">
    <BenchScreen />
    {Array.from({ length: ROWS }, (_, index) => (
      <ListRow size={[300, 50]} x={(index % 4) * 300 - 450} y={300 - Math.floor(index / 4) * 70}>
        <Text text={`第 ${index} 行`} x={-60} />
        <Text text={`${index * 1000}`} x={60} />
      </ListRow>
    ))}
  </node>
);

// The prefab must be in the cache before the view is opened, as it takes the place of that view's
// own. One opening outside the measurement comes first.
window.openingTime = async () => {
  const view = ViewModule.AGE_TIP_VIEW;
  const prefab = new Prefab('bench', benchScreen);
  assets.put(view, prefab);
  // The first screen waits for the loading screen.
  UIManager.instance.open(view);
  await assets.whenIdle();
  clock.tick();
  UIManager.instance.hide(view);
  const times = Array.from({ length: 40 }, () => {
    const start = performance.now();
    UIManager.instance.show(view, ViewShowType.NO_LOADING_PUSH);
    // Tick and drawing are called by hand, so the time covers the first frame without the wait for
    // the browser's next one.
    clock.tick();
    screen.renderer?.render(screen.root.view);
    const time = performance.now() - start;
    // Hiding comes after the time is taken and is not counted.
    UIManager.instance.hide(view);
    return time;
  });
  prefab.destroy();
  // With 40 sorted times this is index 20, so a few slow rounds hardly move the result.
  return times.sort((a, b) => a - b)[times.length >> 1];
};

// Lists

class BenchRow extends TableViewCell {}

const row = (
  <ListRow size={[300, 50]}>
    <BenchRow />
  </ListRow>
);

// Counts directly after filling, with no frame awaited in between. A list without a content node
// counts as 0.
window.listNodes = (rows) => {
  const data = Array.from({ length: rows }, (_, index) => index);
  const table = showList(<TableView cell={row} />);
  table.getComponent(TableView)?.init(rows, data);

  const control = showList(
    <>
      <ScrollView />
      <ReuseScrollCtl />
    </>,
  );
  const settings = new ScrollReuseData(data, () => {});
  settings.subItem = instantiate(row);
  control.getComponent(ReuseScrollCtl)?.createScroll(settings);

  const area = showList(<ScrollView />);
  const list = new Node('list');
  list.addChild(area);
  const component = list.addComponent(List);
  component.itemRender = row;
  component.itemHeight = 50;
  component.scrollView = area.getComponent(ScrollView);
  // The rows are handed over last, when the template, row height and scroll view are already set.
  component.array = data;

  const counts = Object.entries({ TableView: table, ReuseScrollCtl: control, List: area }).map(
    ([name, node]) => [name, node.find('view/content')?.children.length ?? 0] as const,
  );
  // The area is not named here because it hangs below `list`.
  for (const node of [table, control, list, settings.subItem]) {
    node.destroy();
  }
  return Object.fromEntries(counts);
};

/**
 * Adds the new node to the root of the screen; the caller has to destroy it.
 */
function showList(children: Parameters<typeof ListArea>[0]['children']): Node {
  const node = instantiate(
    <ListArea name="ScrollView" size={[320, 480]}>
      {children}
    </ListArea>,
  );
  screen.root.addChild(node);
  return node;
}
