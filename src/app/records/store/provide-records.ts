import { provideStore } from '@ngrx/store';
import { emptyAtSessionEnd } from '@app/core/store/session-ended';
import { reducers } from './reducers';

export const provideRecords = () => provideStore(reducers, { metaReducers: [emptyAtSessionEnd] });
