/** "330106********5672" */
export const hideIdNumber = (number = ''): string => number.replace(/^(.{6}).+(?=.{4}$)/, '$1********');
