import type { Box } from '@/engine';

/** A text that can be seen. Lengths are points of the page, from its upper left corner. */
export interface SeenText {
  /** The names of the nodes that lead to it from the screen's root. */
  path: string;
  text: string;
  /** Height of its letters. */
  size: number;
  /** Area of its letters. */
  box: Box;
  /** The panel, plate or button on which it stands. */
  frame: Box | null;
  /** Whether it ends in "…" although the rest would have room. */
  isCutShort: boolean;
  /** The window of a list shows only a part of it. */
  isScrolled: boolean;
  /** Text that covers it. */
  coveredBy: string;
  /** The player can change it. */
  isTyped: boolean;
}

/** Button that is smaller than a finger although there is space. */
export interface SeenTarget {
  path: string;
  height: number;
}

export interface SeenScreen {
  texts: SeenText[];
  targets: SeenTarget[];
  /** The edges of the window where a strip shows what lies below the screen. */
  bareEdges: string[];
}

/** Reads what a player sees of an open screen whose picture is complete. Runs in the page. */
export function readScreen(view: string): SeenScreen {
  type Node = typeof globalThis.game.screen.root;
  interface Drawn {
    text?: string;
    visible: boolean;
    renderable: boolean;
    scale: { x: number };
  }
  interface Looks {
    text?: unknown;
    fontSize?: unknown;
    lineHeight: number;
    fontFamily: string;
    view?: Drawn | null;
    spriteFrame?: unknown;
    /** The part of the kit that a picture shows. */
    part?: string;
    kind?: unknown;
    interactable?: boolean;
  }

  const { screen, UIManager, ViewModule } = globalThis.game;
  const { width, height } = screen.frameSize;
  const points = height / screen.visibleSize.height;
  const { node: root } = UIManager.instance.getView(ViewModule[view as 'MAIN_VIEW'])!;
  const page: Box = { x: 0, y: 0, width, height };

  // Boxes

  const right = (box: Box) => box.x + box.width;
  const bottom = (box: Box) => box.y + box.height;
  const between = (left: number, top: number, end: number, foot: number): Box => {
    return { x: left, y: top, width: end - left, height: foot - top };
  };
  const shared = (a: Box, b: Box) =>
    between(
      Math.max(a.x, b.x),
      Math.max(a.y, b.y),
      Math.min(right(a), right(b)),
      Math.min(bottom(a), bottom(b)),
    );
  const isThere = (box: Box) => box.width > 1 && box.height > 1;
  const holds = (box: Box, { x, y }: { x: number; y: number }) =>
    box.x <= x && x <= right(box) && box.y <= y && y <= bottom(box);
  const middleOf = (box: Box) => ({ x: box.x + box.width / 2, y: box.y + box.height / 2 });

  function boxOf(node: Node): Box {
    const x = -node.width * node.anchorX;
    const y = -node.height * node.anchorY;
    const corners = [x, x + node.width].flatMap((across) =>
      [y, y + node.height].map((up) => screen.toPage(node.toWorld({ x: across, y: up }))),
    );
    const xs = corners.map((corner) => corner.x);
    const ys = corners.map((corner) => corner.y);
    return between(Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys));
  }

  function scaleOf(node: Node): number {
    const from = node.toWorld({ x: 0, y: 0 });
    const to = node.toWorld({ x: 0, y: 1 });
    return Math.hypot(to.x - from.x, to.y - from.y);
  }

  // Texts

  const SOFT = /shade|dim|glow|bar/i;
  const texts: (SeenText & { drawn: Drawn; whole: Box | null })[] = [];
  /** Pictures behind a text. The text may exceed pictures other than panels, plates and buttons. */
  const pictures: { box: Box; isFrame: boolean }[] = [];

  function readText(node: Node, looks: Looks, path: string, window: Box): void {
    const drawn = looks.view ?? ((looks as { _letters?: Drawn })._letters as Drawn);
    if (!drawn) return;
    const scale = scaleOf(node) * points * (looks.view?.scale.x ?? 1);
    const size = Number(looks.fontSize) * scale;
    const whole = boxOf(node);
    const margin = Math.max(0, (looks.lineHeight * scale - size) / 2);
    const box = between(whole.x, whole.y + margin, right(whole), bottom(whole) - margin);
    const seen = shared(box, window);
    if (!isThere(seen)) return;
    const [under] = pictures
      .filter((one) => holds(one.box, middleOf(box)) && one.box.height > size)
      .sort((a, b) => a.box.width * a.box.height - b.box.width * b.box.height);
    const shown = looks.view?.text ?? String(looks.text);
    texts.push({
      path,
      text: shown
        .replace(/<[^>]*>/g, '')
        .replace(/\s+/g, ' ')
        .trim(),
      size,
      box,
      frame: under?.isFrame ? under.box : null,
      isCutShort: false,
      isScrolled: seen.width < box.width - 1 || seen.height < box.height - 1,
      coveredBy: '',
      isTyped: node.parent?.components.some((part) => 'kind' in part) ?? false,
      drawn,
      whole: boxOfWhole(node, String(looks.text), shown, box),
    });
  }

  /** Area that a complete text would take; null for one that is not cut. */
  function boxOfWhole({ anchorX }: Node, text: string, shown: string, box: Box): Box | null {
    if (!shown.endsWith('…') || text.trimEnd().endsWith('…')) return null;
    const more = box.width * (text.length / shown.length - 1);
    return { ...box, x: box.x - more * anchorX, width: box.width + more };
  }

  function visit(node: Node, path: string, window: Box): void {
    if (!node.active || node.opacity === 0 || node.view.culled) return;
    const inside = node.clipsTouches && !node.touchArea ? shared(window, boxOf(node)) : window;
    if (!isThere(inside)) return;
    for (const part of node.components) {
      const looks = part as unknown as Looks;
      if (looks.spriteFrame && looks.view?.visible && !SOFT.test(looks.part ?? '')) {
        const isFrame = looks.part !== undefined && node.angle === 0;
        pictures.push({ box: shared(boxOf(node), inside), isFrame });
      }
      // A field shows its text in a node of its own.
      if (typeof looks.text === 'string' && looks.text.trim() && looks.kind === undefined) {
        readText(node, looks, path, inside);
      }
    }
    for (const child of node.children) visit(child, `${path}/${child.name}`, inside);
  }
  visit(root, '', page);

  for (const text of texts) {
    const { whole, frame, box } = text;
    if (!whole) continue;
    const isOut = frame && shared(whole, frame).width < whole.width;
    const obstacles = [
      ...texts.filter((other) => other !== text).map((other) => other.box),
      ...pictures.map((picture) => picture.box).filter((other) => !isThere(shared(other, box))),
    ];
    text.isCutShort = !isOut && !obstacles.some((other) => isThere(shared(other, whole)));
  }

  /** Pixels of a box that change when a text is removed from the picture. */
  function inkOf(drawn: Drawn, box: Box): boolean[] {
    const [whole] = globalThis.readPixels(box);
    drawn.renderable = false;
    const [rest] = globalThis.readPixels(box);
    drawn.renderable = true;
    return Array.from({ length: whole.length / 4 }, (_, pixel) =>
      [0, 1, 2].some((colour) => whole[pixel * 4 + colour] !== rest[pixel * 4 + colour]),
    );
  }

  for (const [index, text] of texts.entries()) {
    for (const other of texts.slice(index + 1)) {
      const both = shared(text.box, other.box);
      if (!isThere(both)) continue;
      const ink = inkOf(text.drawn, both);
      // A text behind a picture is invisible.
      if (inkOf(other.drawn, both).some((isInk, pixel) => isInk && ink[pixel])) {
        text.coveredBy = other.text;
      }
    }
  }

  // Buttons

  const FINGER = 40;
  const targets: SeenTarget[] = [];

  function hitAt(x: number, y: number): Node | undefined {
    return screen.input.targetsAt(screen.fromPage(x, y), 'touch', screen.fingerSize).at(-1);
  }

  /** Distance above or below its middle at which a target reacts, and what limits it. */
  function reachOf(node: Node, { x, y }: { x: number; y: number }, way: 1 | -1) {
    let reach = 0;
    while (reach < FINGER / 2 && hitAt(x, y + reach * way) === node) reach++;
    const end = y + reach * way;
    const next = hitAt(x, end);
    const isGround = !next || node.isBelow(next);
    const isShort = reach < FINGER / 2;
    return {
      reach,
      isFree: isShort && isGround && end > 0 && end < height,
      isAtNeighbour: isShort && !isGround,
    };
  }

  function measure(node: Node, path: string, window: Box): void {
    if (!node.active || node.opacity === 0) return;
    const box = boxOf(node);
    const inside = node.clipsTouches && !node.touchArea ? shared(window, box) : window;
    const isWhole = shared(box, window).height > box.height - 1;
    if (node.hears('touch-end') && !node.letsTouchesThrough && isWhole && box.height < FINGER) {
      const middle = middleOf(box);
      if (hitAt(middle.x, middle.y) === node) {
        const ways = [reachOf(node, middle, -1), reachOf(node, middle, 1)];
        if (ways.some(({ isFree }) => isFree) && !ways.some(({ isAtNeighbour }) => isAtNeighbour)) {
          targets.push({ path, height: ways[0].reach + ways[1].reach });
        }
      }
    }
    for (const child of node.children) measure(child, `${path}/${child.name}`, inside);
  }
  measure(root, '', page);

  // The edges of the window

  /** The edges along which the screen covers the page further in, but not at the very edge. */
  function findBareEdges(): string[] {
    const hidden: Node[] = [];
    for (let node = root; node.parent; node = node.parent) {
      hidden.push(...node.parent.children.filter((one) => one !== node && one.view.renderable));
    }
    for (const node of hidden) node.view.renderable = false;
    const INWARD = 24;
    const lines = [0, INWARD].flatMap((depth) => [
      { x: depth, y: 0, width: 1, height },
      { x: width - 1 - depth, y: 0, width: 1, height },
      { x: 0, y: depth, width, height: 1 },
      { x: 0, y: height - 1 - depth, width, height: 1 },
    ]);
    const isCovered = globalThis.readPixels(...lines).map((pixels) => {
      const bare = pixels.filter((alpha, index) => index % 4 === 3 && alpha < 250);
      return bare.length < pixels.length / 4 / 20;
    });
    for (const node of hidden) node.view.renderable = true;
    const edges = ['left', 'right', 'top', 'bottom'];
    return edges.filter((_, edge) => !isCovered[edge] && isCovered[edge + edges.length]);
  }

  return {
    texts: texts.map(({ drawn, whole, ...text }) => text),
    targets,
    bareEdges: findBareEdges(),
  };
}
