import type { ChildData } from '@/cache/child/ChildData';
import { ask, warnIfRefused } from '@/core/common/ask';
import type { Node } from '@/engine';
import { Connection, type ValuesOf } from '@/network/Connection';
import { Protocol, type RequestId } from '@/network/protocol/Protocol';

interface Options {
  /** Buttons that rest together with the tapped one. */
  readonly locks?: readonly Node[];
  /** Runs when the child has left its stage. */
  onEnd?(): void;
  onRefusal?(isCertain: boolean): void;
}

/** Ends a child's present stage. Some servers send its new state only on request. */
export function endStage<Message extends object>(
  child: ChildData,
  request: RequestId<Message>,
  values: ValuesOf<NoInfer<Message>>,
  { locks, onEnd, onRefusal }: Options = {},
): void {
  const { pos, section } = child;
  // The server may not say a word about a refusal.
  const refuse = onRefusal ?? warnIfRefused('child.purple.rule22');
  ask(request, values, Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO, {
    refusal: Protocol.S_2_C_GENERAL_SCHOOL_WRONG_TIP,
    locks,
    onRefusal,
    onAnswer: () => (child.section === section ? refuse(true) : onEnd?.()),
  });
  Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos });
}
