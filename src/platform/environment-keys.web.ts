/** The local backend names its flag projects as the keys do. */
export const TevrinEnvs = {
  async getKey(name: string): Promise<string> {
    const project = /^CONFIG_CAT_(\w+)_API_KEY$/.exec(name)?.[1];
    return project ? `configcat-proxy/${project}` : '';
  },
};
