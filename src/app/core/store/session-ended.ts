import { type ActionReducer, createAction } from '@ngrx/store';

export const sessionEnded = createAction('[Session] Ended');

/** Empties the whole store with the session: nothing of one person is left for the next. */
export function emptyAtSessionEnd<State>(reducer: ActionReducer<State>): ActionReducer<State> {
  return (state, action) => reducer(action.type === sessionEnded.type ? undefined : state, action);
}
