/** An entry of a drop-down. */
export class AssistantListData {
  constructor(
    readonly name = '',
    readonly ident = -1,
  ) {}
}
