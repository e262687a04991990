/** Three ports in a row, moved together by PORT. */
const port = Number(process.env['PORT'] ?? 4200);

export const backOfficePort = port + 2;
export const employeeSpace = `http://localhost:${port}`;
export const hrSpace = `http://localhost:${port + 1}`;
export const backOffice = `http://localhost:${backOfficePort}`;
