/*
 * Store slice for the list of countries, null until one is set.
 */
import { createSliceParts } from '../store/create-slice-parts';
import type { Country } from './country';

export const countries = createSliceParts<Country[], 'countries'>('countries', 'Countries');
export const selectCountries = countries.select;
