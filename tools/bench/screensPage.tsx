// Runs on the stage for single screens: opens them, and counts what that takes and what it leaves behind.
import { EventCenter } from '@/cache/EventCenter';
import { List } from '@/core/common/List';
import { ReuseScrollCtl, ScrollReuseData } from '@/core/common/ReuseScrollCtl';
import { TableView } from '@/core/common/TableView';
import { TableViewCell } from '@/core/common/TableViewCell';
import { UIView } from '@/core/common/UIView';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { LoadingInfo } from '@/core/manager/helpers/LoadingInfo';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import {
  assets,
  Component,
  clock,
  instantiate,
  Node,
  Prefab,
  runningTweens,
  ScrollView,
  scheduler,
  screen,
} from '@/engine';
import { Connection } from '@/network/Connection';
import { ListArea, ListRow, Text } from '@/theme';

type Counts = Record<string, number>;

declare global {
  interface Window {
    /** Their living objects are counted from outside. */
    kinds: { Node: typeof Node; Component: typeof Component };
    /** Milliseconds from the call that opens a screen to its first picture. */
    openingTime: () => Promise<number>;
    /** How many nodes each recycling list has for so many rows. */
    listNodes: (rows: number) => Counts;
    /** Opens and closes all screens so often, and gives the names of those that did open. */
    visit: (times: number, views: readonly string[]) => Promise<string[]>;
    /** All that a closed screen must have given back. */
    countAll: () => Counts;
  }
}

window.kinds = { Node, Component };

// Opening

class BenchScreen extends UIView {}

/** With its root, its texts and their rows 100 nodes. */
const ROWS = 33;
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

window.openingTime = async () => {
  const view = ViewModule.AGE_TIP_VIEW;
  const prefab = new Prefab('bench', benchScreen);
  assets.put(view, prefab);
  // The first one waits for the loading screen.
  UIManager.instance.open(view);
  await settle();
  UIManager.instance.hide(view);
  const times = Array.from({ length: 40 }, () => {
    const start = performance.now();
    UIManager.instance.show(view, ViewShowType.NO_LOADING_PUSH);
    clock.tick();
    screen.renderer?.render(screen.root.view);
    const time = performance.now() - start;
    UIManager.instance.hide(view);
    return time;
  });
  prefab.destroy();
  return times.sort((a, b) => a - b)[times.length >> 1];
};

// Lists

class BenchRow extends TableViewCell {}

const row = (
  <ListRow size={[300, 50]}>
    <BenchRow />
  </ListRow>
);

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
  component.array = data;

  const counts = Object.entries({ TableView: table, ReuseScrollCtl: control, List: area }).map(
    ([name, node]) => [name, node.find('view/content')?.children.length ?? 0] as const,
  );
  for (const node of [table, control, list, settings.subItem]) {
    node.destroy();
  }
  return Object.fromEntries(counts);
};

function showList(children: Parameters<typeof ListArea>[0]['children']): Node {
  const node = instantiate(
    <ListArea name="ScrollView" size={[320, 480]}>
      {children}
    </ListArea>,
  );
  screen.root.addChild(node);
  return node;
}

// Visits

/** What some screens cannot be opened without. */
const PARAMETERS: Partial<Record<string, unknown[]>> = {
  ADJUST_NUM_UI: [10],
  ADJUST_NUM_UI1: [10],
  COMMON_ADJUST_ITEM_NUM_VIEW: [10, 5],
  COMMON_DIALOG_VIEW: [ViewModule.COMMON_BOARD_VIEW],
  COMMON_REWARD_UI: [[]],
  COMMON_VIEW: [60],
  MESSAGE_BOX_VIEW: ['?'],
  RES_WAY_VIEW: [1],
};

window.visit = async (times, views) => {
  const opened = new Set<string>();
  // A screen that lacks something to show says so, and is left out.
  const silence = (event: Event) => event.preventDefault();
  addEventListener('error', silence);
  for (const name of views) {
    const view = ViewModule[name as keyof typeof ViewModule];
    for (let time = 0; time < times; time++) {
      UIManager.instance.showByLoadingInfo(
        new LoadingInfo(view, ViewShowType.NO_LOADING_PUSH, null, PARAMETERS[name]),
      );
      await settle();
      if (UIManager.instance.getView(view)) {
        opened.add(name);
      }
      UIManager.instance.hideAll();
      await settle();
    }
  }
  forgetPictures();
  removeEventListener('error', silence);
  return [...opened];
};

async function settle(): Promise<void> {
  for (let round = 0; round < 4; round++) {
    await assets.whenIdle();
    clock.tick();
  }
}

/** The asset cache gives pictures back one by one once their nodes are gone, and frees idle ones after a minute. */
function forgetPictures(): void {
  const ties = ResManager.instance['_imgNodeMap'];
  const hasDead = () => [...ties.values()].some((nodes) => nodes.some((node) => !node.isValid));
  while (hasDead()) {
    clock.run(0.5);
  }
  clock.run(62);
}

// Counting

window.countAll = () => {
  const nodes = nodesBelow(screen.root);
  const system = screen.renderer?.texture;
  const textures = system && 'managedTextures' in system ? system.managedTextures : [];
  return {
    nodes: nodes.length,
    // The renderer closes its gaps later.
    textures: textures.filter(Boolean).length,
    'references on assets': sum([...assets['_loaded'].values()].map((asset) => asset.refCount)),
    'listeners on nodes': sum(nodes.map(countListeners)),
    'on the event bus': sum(
      [...EventCenter.instance['_eventListeners'].values()].map((listeners) => listeners.length),
    ),
    'on the connection': sum(
      [...Connection.get()['_handlers'].values()].map((handlers) => handlers.size),
    ),
    'running components': scheduler.load.components,
    timers: scheduler.load.timers,
    movements: runningTweens(),
  };
};

function nodesBelow(node: Node): Node[] {
  return [node, ...node.children.flatMap(nodesBelow)];
}

function countListeners(node: Node): number {
  const byEvent = node['_listeners']['_byEvent']?.values() ?? [];
  return sum([...byEvent].map((listeners) => listeners.length));
}

function sum(numbers: readonly number[]): number {
  return numbers.reduce((total, number) => total + number, 0);
}
