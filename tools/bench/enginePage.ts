// Runs in the browser: compares the engine layer with the same picture made of plain pixi.js
// objects.
import {
  AnimatedSprite,
  Container,
  Graphics,
  Sprite as PixiSprite,
  type Renderer,
  RenderTexture,
  Text,
  type Texture,
} from 'pixi.js';
import {
  AnimationClip,
  Animator,
  clock,
  Label,
  Node,
  runningTweens,
  Sprite,
  SpriteFrame,
  scheduler,
  screen,
  WrapMode,
} from '@/engine';

const FIGURES = 162;
const LABELS = 200;
const FRAMES = 60;
const SCREEN_NODES = 200;

declare global {
  interface Window {
    bench: () => Promise<string[]>;
  }
}

// The screen must be open first, as the renderer comes from it. The parts run one after another on
// the same stage, and each removes its nodes again, so that none weighs on the next.
window.bench = async () => {
  await screen.open(document.body);
  const renderer = screen.renderer;
  if (!renderer) {
    throw new Error('There is no renderer');
  }
  const textures = drawFrames(renderer);
  return [...battle(renderer, textures), ...screens(textures), touches(), leaks(textures)];
};

function drawFrames(renderer: Renderer): Texture[] {
  // Eight circles with radii from 10 to 17 serve as the pictures of a walk; both sides of the
  // comparison draw the same textures.
  return Array.from({ length: 8 }, (_, index) => {
    const drawing = new Graphics().circle(20, 20, 10 + index).fill(0xb5402c);
    const texture = RenderTexture.create({ width: 48, height: 48 });
    renderer.render({ container: drawing, target: texture });
    return texture;
  });
}

/** Measures a full battle: every figure moves, and every unit has outlined names. */
function battle(renderer: Renderer, textures: Texture[]): string[] {
  const bare = new Container();
  const moving = Array.from({ length: FIGURES }, (_, index) => {
    // A third of a picture per update means a new picture every third frame, the same pace as the
    // engine's clip with 20 pictures a second at 60 frames.
    const figure = new AnimatedSprite({ textures, autoUpdate: false, animationSpeed: 1 / 3 });
    figure.position.set((index % 27) * 44, Math.floor(index / 27) * 60);
    figure.play();
    return bare.addChild(figure);
  });
  for (let index = 0; index < LABELS; index++) {
    const label = new Text({ text: `关羽 ${index}`, style: STYLE });
    label.position.set((index % 20) * 60, 400 + Math.floor(index / 20) * 28);
    bare.addChild(label);
  }
  // The figures are moved by hand with a step of one frame, so their pace does not depend on real
  // time.
  const ticker = { deltaTime: 1 } as Parameters<AnimatedSprite['update']>[0];
  const drawBare = () => {
    for (const figure of moving) {
      figure.update(ticker);
    }
    renderer.render(bare);
  };

  const clip = new AnimationClip(
    'walk',
    textures.map((texture, index) => new SpriteFrame(`walk${index}`, texture)),
    20,
  );
  clip.wrapMode = WrapMode.Loop;
  const ours = new Node('battle');
  for (let index = 0; index < FIGURES; index++) {
    const figure = new Node();
    // Heights are mirrored against the bare scene: what lies at y there lies at 700 - y here, so
    // the first row of labels is at 400 there and at 300 here.
    figure.setPosition((index % 27) * 44, 700 - Math.floor(index / 27) * 60);
    const animator = figure.addComponent(Animator);
    animator.addClip(clip);
    animator.playOnLoad = true;
    ours.addChild(figure);
  }
  for (let index = 0; index < LABELS; index++) {
    const label = makeLabel(`关羽 ${index}`);
    label.setPosition((index % 20) * 60, 300 - Math.floor(index / 20) * 28);
    ours.addChild(label);
  }
  screen.root.addChild(ours);
  // Includes the engine's whole tick, with a fixed step, and not only the drawing; this is the
  // extra cost that the comparison is about.
  const drawOurs = () => {
    clock.tick(1 / 60);
    renderer.render(screen.root.view);
  };

  const [bareTime, ourTime] = compare(drawBare, drawOurs, FRAMES);
  // Must be gone before the next parts, which use the same root.
  ours.destroy();
  bare.destroy({ children: true });
  return [line(`${FIGURES} moving figures, ${LABELS} labels: a frame`, ourTime, bareTime, 1.3)];
}

const STYLE = { fontSize: 18, fill: 0xffffff, stroke: { color: 0x1a0b07, width: 3 } };

function makeLabel(text: string): Node {
  const node = new Node();
  const label = node.addComponent(Label);
  label.fontSize = 18;
  label.outlineWidth = 3;
  label.text = text;
  return node;
}

/** Measures building and destroying a screen of pictures and some texts. */
function screens(textures: Texture[]): string[] {
  // Nothing is drawn in this part: only creating, attaching and destroying is timed. Every fourth
  // node is a text, which makes 50 texts and 150 pictures on both sides.
  const frame = new SpriteFrame('part', textures[0]);
  const bare = () => {
    const screenNode = new Container();
    for (let index = 0; index < SCREEN_NODES; index++) {
      const child = new Container();
      child.addChild(
        index % 4 === 0 ? new Text({ text: '武将', style: STYLE }) : new PixiSprite(textures[0]),
      );
      screenNode.addChild(child);
    }
    // Without this option pixi.js would only detach the children and not destroy them.
    screenNode.destroy({ children: true });
  };
  const ours = () => {
    const screenNode = buildScreen(frame);
    screen.root.addChild(screenNode);
    screenNode.destroy();
  };
  const [bareTime, ourTime] = compare(bare, ours, 40);
  return [line(`building and destroying a screen of ${SCREEN_NODES} nodes`, ourTime, bareTime, 2)];
}

/**
 * Returns a screen that is not attached yet; the caller adds it to the root and destroys it.
 */
function buildScreen(frame: SpriteFrame): Node {
  const root = new Node('screen');
  for (let index = 0; index < SCREEN_NODES; index++) {
    if (index % 4 === 0) {
      root.addChild(makeLabel('武将'));
    } else {
      const node = new Node();
      node.addComponent(Sprite).spriteFrame = frame;
      root.addChild(node);
    }
  }
  return root;
}

function touches(): string {
  const map = new Node('map');
  map.setSize(1280, 720);
  // A grid of 40 rows with 50 nodes each. The empty handler is what makes a node a listener.
  for (let index = 0; index < 2000; index++) {
    const node = new Node();
    node.setSize(20, 20);
    node.setPosition((index % 50) * 25 - 600, Math.floor(index / 50) * 17 - 340);
    node.on('touch-end', () => {});
    map.addChild(node);
  }
  screen.root.addChild(map);
  // There is no counterpart in pixi.js here, so the second action is empty and its time is
  // ignored.
  const [time] = compare(
    () => screen.input.targetsAt({ x: 5, y: 715 }, 'touch'),
    () => {},
    50,
  );
  map.destroy();
  return `${verdict(time < 0.1)} a touch through 2,000 listening nodes: ${time.toFixed(3)} ms (at most 0.1)`;
}

function leaks(textures: Texture[]): string {
  const frame = new SpriteFrame('part', textures[0]);
  // Five counts joined into one text, so that a single comparison notices a change in any of them.
  const count = () => [
    scheduler.load.components,
    scheduler.load.timers,
    runningTweens(),
    screen.root.children.length,
    countTextures(),
  ];
  const before = count().join(' ');
  for (let index = 0; index < 1000; index++) {
    const node = buildScreen(frame);
    screen.root.addChild(node);
    // Lets the engine work on the new nodes before they are destroyed; every hundredth screen is
    // also drawn, so that its textures reach the renderer.
    clock.tick();
    if (index % 100 === 0) {
      screen.renderer?.render(screen.root.view);
    }
    node.destroy();
  }
  const after = count().join(' ');
  return `${verdict(before === after)} components, timers, movements, nodes, textures before and after 1,000 screens: ${before} | ${after}`;
}

/** Runs that are measured together, as browsers tell the time in steps of 0.1 ms. */
const RUNS = 10;

function countTextures(): number {
  // Without a list of managed textures the count is 0 both times, and textures then have no say in
  // the verdict.
  const system = screen.renderer?.texture;
  return system && 'managedTextures' in system ? system.managedTextures.length : 0;
}

/** Median times of both in ms, measured alternately so that both run under the same load. */
function compare(first: () => void, second: () => void, rounds: number): [number, number] {
  const times: [number[], number[]] = [[], []];
  // Rounds -20 to -1 only warm up and are not recorded. With 60 rounds each action runs 800 times,
  // 600 of them measured.
  for (let round = -20; round < rounds; round++) {
    [first, second].forEach((action, index) => {
      const start = performance.now();
      for (let run = 0; run < RUNS; run++) {
        action();
      }
      if (round >= 0) {
        times[index].push((performance.now() - start) / RUNS);
      }
    });
  }
  return [middle(times[0]), middle(times[1])];
}

function middle(times: number[]): number {
  // Sorts the given array itself. With an even number it takes the upper of the two middle values,
  // such as the 31st of 60.
  return times.sort((a, b) => a - b)[times.length >> 1];
}

/**
 * Judges the ratio and not the time, so the limit holds on fast and slow machines: 3 ms against 2
 * ms is 1.5 times, too slow for a limit of 1.3.
 */
function line(what: string, ours: number, bare: number, limit: number): string {
  const ratio = ours / bare;
  return `${verdict(ratio <= limit)} ${what}: ${ours.toFixed(2)} ms, bare pixi.js ${bare.toFixed(2)} ms, ${ratio.toFixed(2)} times (at most ${limit})`;
}

function verdict(isGood: boolean): string {
  // Both words have four characters, so the report lines stay aligned.
  return isGood ? 'ok  ' : 'SLOW';
}
