/*
 * Walks the node tree below the screen's root once and reads the tables of the engine, the event
 * bus and the connection, to give one record of totals. The list of nodes serves both the node
 * count and the listener count.
 */
import { EventCenter } from '@/cache/EventCenter';
import {
  type Asset,
  AudioClip,
  assets,
  JsonAsset,
  type Node,
  runningTweens,
  scheduler,
  screen,
} from '@/engine';
import { Connection } from '@/network/Connection';
import { sum } from '@/utils/sum';

/** Counts the resources that closed screens must have released. */
export function countHeld() {
  const nodes = nodesBelow(screen.root);
  const system = screen.renderer?.texture;
  // Without a renderer, or with a texture system that has no `managedTextures`, the textures count
  // as 0.
  const textures = system && 'managedTextures' in system ? system.managedTextures : [];
  return {
    nodes: nodes.length,
    // The renderer closes its gaps later.
    textures: textures.filter(Boolean).length,
    assets: assets.count,
    'references on assets': sum([...assets['_loaded'].values()].map(countReferences)),
    listeners: sum(nodes.map(countListeners)),
    'on the event bus': countAll(EventCenter.instance['_eventListeners'], ({ length }) => length),
    'on the connection': countAll(Connection.get()['_handlers'], ({ size }) => size),
    components: scheduler.load.components,
    timers: scheduler.load.timers,
    tweens: runningTweens(),
  };
}

/** Sounds and tables stay for good, however often they are asked for. */
function countReferences(asset: Asset): number {
  return asset instanceof AudioClip || asset instanceof JsonAsset ? 0 : asset.refCount;
}

/**
 * The node itself is part of the result, and inactive nodes are not left out.
 */
function nodesBelow(node: Node): Node[] {
  return [node, ...node.children.flatMap(nodesBelow)];
}

function countListeners(node: Node): number {
  return countAll(node['_listeners']['_byEvent'] ?? new Map(), ({ length }) => length);
}

/**
 * The caller says how to measure an entry, since arrays have a `length` and sets a `size`: entries
 * of 2 and 3 give 5.
 */
function countAll<T>(lists: ReadonlyMap<unknown, T>, count: (list: T) => number): number {
  return sum([...lists.values()].map(count));
}
