import { type Action, createFeatureSelector } from '@ngrx/store';

/**
 * Actions, reducer and selector of a slice that is filled and emptied as a whole. The words only
 * shape the action types of the development log: "[Tag] Set Word".
 */
export function createSliceParts<Value, Key extends string>(
  key: Key,
  tag: string,
  word = tag,
  clearWord = word,
) {
  type State = Record<Key, Value | null>;
  const stateOf = (value: Value | null) => ({ [key]: value }) as State;
  const setType = `[${tag}] Set ${word}`;
  const clearType = `[${tag}] Clear ${clearWord}`;

  return {
    set: (value: Value) => ({ type: setType, ...stateOf(value) }),
    clear: () => ({ type: clearType, ...stateOf(null) }),
    reducer: (state: State | undefined, action: Action): State =>
      action.type === setType || action.type === clearType
        ? stateOf((action as Action & State)[key])
        : (state ?? stateOf(null)),
    select: createFeatureSelector<State>(key),
  };
}
