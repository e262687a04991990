const titles = new Map([
  ['ActuSante', 'employeeArea.advice.category.adviceNews'],
  ['InfoQuorvane', 'employeeArea.advice.category.quorvaneInfos'],
]);

/** Translation key of a category's title; empty for a category that nothing links to. */
export const adviceTitle = (category: string) => titles.get(category) ?? '';
