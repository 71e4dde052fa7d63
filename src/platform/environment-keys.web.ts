/** "CONFIG_CAT_X_API_KEY" becomes "configcat-proxy/X", which is the flag project X of the local backend. */
export const TevrinEnvs = {
  async getKey(name: string): Promise<string> {
    const project = /^CONFIG_CAT_(\w+)_API_KEY$/.exec(name)?.[1];
    return project ? `configcat-proxy/${project}` : '';
  },
};
