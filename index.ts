import './consumer_app/main_prod_uk';
