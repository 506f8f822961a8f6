import type { Animator } from './Animator';
import type { Button } from './Button';
import type { EditBox } from './EditBox';
import type { PageView } from './PageView';
import type { PointerInput } from './PointerInput';
import type { ScrollView } from './ScrollView';
import type { Slider } from './Slider';
import type { Toggle } from './Toggle';

/** Events of a node with their arguments. */
export interface NodeEvents {
  'touch-start': PointerInput;
  'touch-move': PointerInput;
  /** Lifted inside the node where the touch began. */
  'touch-end': PointerInput;
  /** Lifted outside that node, or taken over by a scroll view. */
  'touch-cancel': PointerInput;

  'mouse-down': PointerInput;
  'mouse-move': PointerInput;
  'mouse-up': PointerInput;
  'mouse-enter': PointerInput;
  'mouse-leave': PointerInput;
  'mouse-wheel': PointerInput;

  click: Button;
  toggle: Toggle;
  slide: Slider;

  'editing-began': EditBox;
  'text-changed': EditBox;
  'editing-ended': EditBox;
  'editing-return': EditBox;

  'scroll-began': ScrollView;
  scrolling: ScrollView;
  'scroll-ended': ScrollView;
  'scroll-to-left': ScrollView;
  'scroll-to-right': ScrollView;
  'scroll-to-top': ScrollView;
  'scroll-to-bottom': ScrollView;
  'page-turned': PageView;

  /** A play that does not loop came to its end. */
  'animation-finished': Animator;
  /** A play ended or was broken off. */
  'animation-stopped': Animator;

  /** Sent after a change of size or anchor. */
  resized: undefined;
  'child-added': undefined;
  'child-removed': undefined;
  'active-changed': undefined;
}

export type NodeEventName = keyof NodeEvents;
export type TouchEventName = Extract<NodeEventName, `touch-${string}`>;
export type MouseEventName = Extract<NodeEventName, `mouse-${string}`>;
