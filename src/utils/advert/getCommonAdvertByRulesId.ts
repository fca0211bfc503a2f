import { ApiClient } from '@/framework/api/ApiClient';
import type { RuleAdverts } from '@/framework/api/records/advert';

type RuleAdvertQuery = Parameters<typeof ApiClient.advert.getCommonAdvertByRulesId>[0];

/** The goods of the adverts in a list, by rule: only the requested rules. */
export const getCommonAdvertByRulesId = async (params: RuleAdvertQuery): Promise<{ items?: RuleAdverts[] }> => {
  const { rule_ids, rule_name } = params;
  const isWanted = (rule?: RuleAdverts): boolean =>
    (!rule_ids || rule_ids.includes(String(rule?.rule_id))) && (!rule_name || rule?.rule_name === rule_name);
  try {
    const { data } = await ApiClient.advert.getCommonAdvertByRulesId(params);
    return data?.items ? { ...data, items: data.items.filter(isWanted) } : (data ?? {});
  } catch (error) {
    console.log('读取广告失败 getCommonAdvertByRulesId', error);
    return {};
  }
};
