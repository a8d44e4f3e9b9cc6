/** The comments of a character have changed: lists that show them begin anew. */
export class ScrollerRefreshEvent {}
