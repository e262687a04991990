/** An amount as people type it: without groups, its cents with both digits. */
export const writeAmount = (amount: number | null, language: string, decimals = 2): string =>
  amount?.toLocaleString(language, {
    useGrouping: false,
    minimumFractionDigits: Number.isInteger(amount) ? 0 : 2,
    maximumFractionDigits: decimals,
  }) ?? '';
