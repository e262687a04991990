const localAddress = (offset: number) => `http://localhost:${LOCAL_PORT + offset}`;

/** Where a copy of the system runs on one machine: three ports in a row. */
export const localAddresses = {
  employeeSpace: localAddress(0),
  hrSpace: localAddress(1),
  backOffice: localAddress(2),
};
